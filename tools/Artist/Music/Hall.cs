namespace Mistvale.Artist;

/// <summary>A wooden hall of some twenty steps: near walls that answer at once, and a warm tail that loses its highs first.</summary>
internal static class Hall
{
    private const int Rate = Instrument.Rate;

    /// <summary>Seconds until it is quiet again.</summary>
    private const double Tail = 2.2;

    private static readonly Wall[] Walls =
    [
        new(.0091, .42, .18), new(.0127, .16, .40), new(.0193, .30, .22), new(.0241, .20, .31),
        new(.0317, .22, .14), new(.0389, .12, .21), new(.0473, .13, .11),
    ];

    /// <summary>Ways through the hall, in samples: primes, so that no two echoes fall together.</summary>
    private static readonly int[] Ways = [1439, 1783, 1973, 2099, 2557, 2879, 3217, 3547];

    /// <summary>Fills the hall with the whole piece once before it listens, so that the end rings on into the beginning.</summary>
    public static Stereo Fill(float[] sound)
    {
        var room = new Stereo(sound.Length);
        var echoes = Ways.Select(length => new Echo(length)).ToArray();
        var (lows, highs) = (Instrument.Below(200), Instrument.Below(5600));
        double rumble = 0, thin = 0;
        for (var time = -sound.Length; time < sound.Length; time++)
        {
            // Lows stay out of the hall: there they only turn to mud.
            var dry = sound[(time + sound.Length) % sound.Length];
            rumble += (dry - rumble) * lows;
            thin += (dry - rumble - thin) * highs;
            double sum = 0;
            foreach (var echo in echoes)
                sum += echo.Listen();

            for (var i = 0; i < echoes.Length; i++)
                echoes[i].Send(echoes[i].Out - (sum / 4) + (i % 2 == 0 ? thin / 2 : -thin / 2));

            if (time < 0)
                continue;

            var (left, right) = Answer(sound, time);
            room.Left[time] = (float)(left + echoes[0].Out + echoes[2].Out - echoes[5].Out + echoes[7].Out);
            room.Right[time] = (float)(right + echoes[1].Out + echoes[3].Out - echoes[4].Out + echoes[6].Out);
        }

        return room;
    }

    private static (double Left, double Right) Answer(float[] sound, int time)
    {
        const double Share = .8;
        double left = 0, right = 0;
        foreach (var wall in Walls)
        {
            var echo = sound[(time - wall.Delay + sound.Length) % sound.Length] * Share;
            left += echo * wall.Left;
            right += echo * wall.Right;
        }

        return (left, right);
    }

    private sealed record Wall(double Seconds, double Left, double Right)
    {
        public int Delay { get; } = (int)(Seconds * Rate);
    }

    /// <summary>One way through the hall and back.</summary>
    private sealed class Echo(int length)
    {
        private static readonly double Dullness = Instrument.Below(3350);

        private readonly double[] way = new double[length];
        private readonly double loss = Math.Pow(10, -3.0 * length / (Rate * Tail));
        private double dull;
        private int place;

        public double Out { get; private set; }

        public double Listen()
        {
            dull += (way[place] - dull) * Dullness;
            return Out = dull * loss;
        }

        public void Send(double sound)
        {
            way[place] = sound;
            place = (place + 1) % way.Length;
        }
    }
}
