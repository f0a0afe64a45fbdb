/*
 * Walks breadth first through the object graph below a root and writes a line for each field or
 * element it meets, so two snapshots can be compared as lists of text. Tell writes the line, and
 * NumberOf gives an object its number and queues it on first sight.
 */
using System.Collections;
using System.Reflection;
using Mistvale.Core;
using Mistvale.Items;
using Mistvale.Skills;
using Mistvale.World;

namespace Mistvale.Tests.Battle;

/// <summary>Every value that can be reached from something, a line each, so that a test finds what has changed where nobody would look.</summary>
internal static class Everything
{
    /// <summary>
    /// Private fields of a base type are found only on that type, so the loop climbs the bases.
    /// DeclaredOnly keeps inherited fields from being told twice.
    /// </summary>
    private const BindingFlags Fields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    public static List<string> In(object root)
    {
        // Compares by reference, so two equal objects keep numbers of their own.
        var numbers = new Dictionary<object, int>(ReferenceEqualityComparer.Instance) { [root] = 0 };
        var waiting = new Queue<object>([root]);
        var lines = new List<string>();
        while (waiting.TryDequeue(out var thing))
        {
            var name = $"{thing.GetType().Name} {numbers[thing]}";
            if (thing is IEnumerable many)
            {
                var place = 0;
                foreach (var part in many)
                    Tell($"{name}[{place++}]", part);

                continue;
            }

            for (var type = thing.GetType(); type is not null && type != typeof(object); type = type.BaseType)
            {
                foreach (var field in type.GetFields(Fields))
                    Tell($"{name}.{field.Name}", field.GetValue(thing));
            }
        }

        return lines;

        // Plain values are written out, other objects by number. Delegates, catalogues, prompts
        // and skill rows get no line and are not entered.
        void Tell(string where, object? value)
        {
            if (value is null or string or decimal || value.GetType() is { IsPrimitive: true } or { IsEnum: true })
                lines.Add($"{where}: {value}");
            else if (value is not (Delegate or Catalogues or ItemCatalogue or IPrompts or SkillRow))
                lines.Add($"{where}: {NumberOf(value)}");
        }

        int NumberOf(object value)
        {
            if (!numbers.TryGetValue(value, out var number))
            {
                // The count is read before the entry is added, so the first object after the root
                // gets 1. Being queued only when new, objects that point at each other do not keep
                // the walk going forever.
                numbers[value] = number = numbers.Count;
                waiting.Enqueue(value);
            }

            return number;
        }
    }
}
