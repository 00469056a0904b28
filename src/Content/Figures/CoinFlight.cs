using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// While coins rain from the purse, sends coins flying into the ice around the thing that is being bought. They swing out to the right and strike, and the
/// longer it rains, the higher they ring.
/// </summary>
sealed class CoinFlight : Component
{
    const int Coins = 8, Notes = 15;
    const float Interval = 0.115f, LongestRain = 3.5f;

    static readonly Sound[] s_notes = [.. Enumerable.Range(0, Notes).Select(ShopSounds.Strike)];

    /// <summary>Coins and tokens, the same number of each, made in advance.</summary>
    public List<SceneObject> coins = [], tokens = [];

    /// <summary>Throws splinters where a coin strikes.</summary>
    public ParticleSystem? splinters;
    public Camera? eye;

    /// <summary>An object around the thing on the stage, scaled to the size of that thing.</summary>
    public SceneObject? target;

    readonly float[] m_times = new float[Coins];
    float m_untilNext, m_rained;
    int m_next, m_flying;

    public static void AddTo(SceneObject stage, Camera eye, SceneObject target) => stage.Node("coins", Vector3.Zero).With<CoinFlight>(flight =>
    {
        (flight.eye, flight.target) = (eye, target);
        for (var i = 0; i < Coins; i++)
        {
            flight.coins.Add(New("Props/coin"));
            flight.tokens.Add(New("Props/token"));
        }
        flight.Object.Particles("splinters", Vector3.Zero, p =>
        {
            p.shape = ParticleShape.Lump; p.realTime = true; p.rate = 0; p.playOnEnable = false; p.maxParticles = 60; p.lifetime = (0.4f, 0.9f);
            p.size = (0.08f, 0.34f); p.scale = (1, 1, 0);
            p.direction = new(0.8f, 0.5f, -0.5f); p.spread = 50; p.speed = (3, 11); p.gravity = 20; p.spin = 400;
            (p.startColour, p.endColour) = (Colour.Hex("#F2FCFF"), Colour.Hex("#9FDCFF"));
            p.SharedMaterial = Make.Shining;
            flight.splinters = p;
        });

        SceneObject New(string prop)
        {
            var coin = flight.Object.Node(prop, Vector3.Zero).Place(prop, Vector3.Zero, scale: 0.5f);
            coin.SetActive(false);
            return coin;
        }
    });

    protected override void OnDisabled()
    {
        for (var i = 0; i < Coins; i++) Land(i);
        m_flying = 0;
    }

    protected override void OnFrame()
    {
        var purse = GUIPiece.Get<GUIPiece_HubCoinCount>();
        var isToken = purse?.tokenRainParticles is { Emission: true };
        if (isToken || purse?.coinRainParticles is { Emission: true })
        {
            m_rained += Time.RealDelta;
            m_untilNext -= Time.RealDelta;
            if (m_untilNext <= 0) Throw(isToken ? tokens : coins);
        }
        else if (m_flying == 0)
        {
            m_rained = m_untilNext = 0;
        }
        if (m_flying > 0 && purse is not null) Fly(purse);
    }

    void Throw(List<SceneObject> kind)
    {
        m_untilNext += Interval;
        if (coins[m_next].ActiveSelf || tokens[m_next].ActiveSelf) return;
        kind[m_next].SetActive(true);
        m_times[m_next] = 0;
        m_next = (m_next + 1) % Coins;
        m_flying++;

        // Prepares the notes before the first coin strikes.
        foreach (var note in s_notes) _ = note.clip!.Prepare();
    }

    void Fly(GUIPiece_HubCoinCount purse)
    {
        var hit = target!.TransformPoint(new(1.05f, 1.45f, -1.15f));
        for (var i = 0; i < Coins; i++)
        {
            var coin = coins[i].ActiveSelf ? coins[i] : tokens[i];
            if (!coin.ActiveSelf) continue;
            m_times[i] += Time.RealDelta;
            var t = m_times[i] / purse.coinRainTravelTime;
            if (t >= 1)
            {
                Strike(hit);
                Land(i);
                m_flying--;
                continue;
            }

            // The coin flies out of the purse, which lies in front of the stage, then round and into the ice.
            var from = FromPurse(ReferenceEquals(coin, coins[i]) ? purse.outOfCoinsPunchPivot : purse.outOfTokensPunchPivot);
            Vector3 side = new(hit.X + 4.6f, hit.Y + 4, hit.Z - 7), near = new(hit.X + 4.2f, hit.Y - 0.6f, hit.Z - 4);
            float u = 1 - t;
            coin.Position = from * (u * u * u) + side * (3 * u * u * t) + near * (3 * u * t * t) + hit * (t * t * t);
            coin.LocalEulerAngles = new(20, i * 47 + t * 700, 12);
        }
    }

    Vector3 FromPurse(SceneObject? counter)
    {
        if (counter is null || Canvas.Camera.OrNull() is not { } canvas) return eye!.ViewportToWorld(new(0.9f, 0.95f, 22));
        var seen = canvas.WorldToViewport(counter.Position);
        return eye!.ViewportToWorld(new(seen.X, seen.Y, 22));
    }

    void Strike(Vector3 at)
    {
        SoundManager.Instance?.PlaySound(s_notes[Math.Min(Notes - 1, (int)(m_rained / LongestRain * Notes))], SoundGroup.UI);
        splinters!.Object.Position = at;
        splinters.Emit(5);
    }

    void Land(int i)
    {
        coins[i].SetActive(false);
        tokens[i].SetActive(false);
    }
}
