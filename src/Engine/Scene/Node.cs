namespace Mistvale.Engine;

/// <summary>
/// One thing on the stage. It has a place among others, may show something, and may hold more of its kind.
/// Everything that a player sees is a node.
/// </summary>
public partial class Node
{
    // Replaced at every change, never changed: whoever walks over it may add and remove nodes meanwhile.
    private Node[] children = [];
    private Stage? stage;
    private int order;
    private bool visible = true;

    /// <summary>What tests and keys find it by when it says nothing itself.</summary>
    public string Name { get; set; } = "";

    public Node? Parent { get; private set; }

    public bool IsOnStage => stage is not null;

    public Stage Stage => stage ?? throw new InvalidOperationException($"{this} is not on a stage yet; do this in OnEnter or OnShow.");

    public IReadOnlyList<Node> Children
    {
        get => children;
        set
        {
            Clear();
            foreach (var child in value)
                Add(child);
        }
    }

    /// <summary>Siblings are drawn by rising order, and in the order of their coming within the same.</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value)
                return;
            order = value;
            if (Parent is not null)
                Parent.children = [.. Parent.children.OrderBy(child => child.order)];
        }
    }

    /// <summary>A hidden node takes no room in a row or column. See <see cref="IsShown"/>.</summary>
    public bool Visible
    {
        get => visible;
        set
        {
            if (visible == value)
                return;
            visible = value;
            Parent?.LayOutAgain();
            UpdateShown();
        }
    }

    /// <summary>On the stage, visible, and so is everything that holds it.</summary>
    public bool IsShown { get; private set; }

    public T Add<T>(T child) where T : Node
    {
        child.Remove();
        child.Parent = this;
        var at = children.Length;
        while (at > 0 && children[at - 1].order > child.order)
            at--;
        children = [.. children[..at], child, .. children[at..]];
        LayOutAgain();
        if (stage is not null)
            child.Enter(stage);
        child.UpdateShown();
        return child;
    }

    public void Add(Node first, Node second, params ReadOnlySpan<Node> more)
    {
        Add(first);
        Add(second);
        foreach (var child in more)
            Add(child);
    }

    /// <summary>Takes the node off its parent. It may be added again later, here or elsewhere.</summary>
    public void Remove()
    {
        if (Parent is not { } parent)
            return;
        parent.children = [.. parent.children.Where(child => child != this)];
        parent.LayOutAgain();
        Parent = null;
        UpdateShown();
        Leave();
    }

    public void Clear()
    {
        foreach (var child in children)
            child.Remove();
    }

    /// <summary>Itself and everything below it, from back to front.</summary>
    public IEnumerable<Node> Walk()
    {
        yield return this;
        foreach (var child in children)
        {
            foreach (var node in child.Walk())
                yield return node;
        }
    }

    public bool IsWithin(Node ancestor)
    {
        for (var node = this; node is not null; node = node.Parent)
        {
            if (node == ancestor)
                return true;
        }

        return false;
    }

    /// <summary>Runs the steps while this node is shown; hiding it ends them. See <see cref="Engine.Routines"/>.</summary>
    public Routine Run(IEnumerable<float> steps) => Stage.Routines.Start(steps, this);

    /// <summary>Does something once, after some seconds, unless the node is hidden by then.</summary>
    public Routine After(float seconds, Action action)
    {
        return Run(Steps());

        IEnumerable<float> Steps()
        {
            yield return seconds;
            action();
        }
    }

    /// <summary>Plays a sound by id, if the node is on a stage.</summary>
    protected void PlaySound(string id) => stage?.Services.Sounds.Play(id);

    public override string ToString() => Name == "" ? GetType().Name : $"{GetType().Name} '{Name}'";

    /// <summary>It came onto the stage: the place to build what needs the stage.</summary>
    protected virtual void OnEnter()
    {
    }

    protected virtual void OnLeave()
    {
    }

    protected virtual void OnShow()
    {
    }

    protected virtual void OnHide()
    {
    }

    /// <summary>Called before every picture, while shown.</summary>
    protected virtual void OnFrame(float seconds)
    {
    }

    /// <summary>Called every <see cref="Stage.StepSeconds"/> of the stage's time, while shown.</summary>
    protected virtual void OnStep()
    {
    }

    internal void EnterAsRoot(Stage onto)
    {
        Enter(onto);
        IsShown = true;
        foreach (var child in children)
            child.UpdateShown();
    }

    internal void FrameAll(float seconds)
    {
        OnFrame(seconds);
        foreach (var child in children)
        {
            if (child.IsShown && child.Parent == this)
                child.FrameAll(seconds);
        }
    }

    internal void StepAll()
    {
        OnStep();
        foreach (var child in children)
        {
            if (child.IsShown && child.Parent == this)
                child.StepAll();
        }
    }

    private void Enter(Stage onto)
    {
        if (stage is not null)
            return;
        stage = onto;
        OnEnter();
        foreach (var child in children)
            child.Enter(onto);
    }

    private void Leave()
    {
        if (stage is null)
            return;

        // Pointer and keys let go first: what hears of it may still want to move its parts.
        stage.Forget(this);
        foreach (var child in children)
            child.Leave();
        OnLeave();
        stage.Animations.Stop(this);
        stage = null;
    }

    private void UpdateShown()
    {
        var shown = visible && Parent is { IsShown: true };
        if (shown == IsShown)
            return;
        IsShown = shown;
        if (shown)
        {
            OnShow();
        }
        else
        {
            // Nobody presses what he doesn't see.
            stage?.LetGo(this);
            OnHide();
        }

        foreach (var child in children)
            child.UpdateShown();
    }
}
