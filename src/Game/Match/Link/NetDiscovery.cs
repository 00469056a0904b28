/*
 * Keeps ServerList in step with the hosts that its NetDiscoveryImpl reports. Init starts
 * listening, and OnFrame tries again while the port is taken. Shutdown stops the implementations,
 * which are destroyed once all have finished and the state returns to None.
 */
namespace Vornhale.Game;

/// <summary>Listens for hosts on the local network.</summary>
public sealed class NetDiscovery : Singleton<NetDiscovery>
{
    public enum State { None = 0, Running = 1, ShuttingDown = 2 }

    /// <summary>If the port is taken, it is tried again after this many seconds.</summary>
    const float RetryPeriod = 3;

    public event Action? OnServerListChanged;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    readonly List<NetDiscoveryImpl> m_impl = [];
    float m_nextTry;

    /// <summary>The hosts, in the order in which they were found.</summary>
    public List<NetDiscoveryServer> ServerList { get; } = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateExited = OnStateExited;
        m_stateMachine.StateUpdated = OnStateUpdated;
        m_stateMachine.SetState(State.None, false);
    }

    /// <summary>Starts to listen. Returns true even if the port is still taken, as it will be tried again.</summary>
    public bool Init()
    {
        // While shutting down this returns false, and the caller has to ask again later. If
        // already running, the list is kept.
        if (m_stateMachine.State != State.None) return m_stateMachine.State == State.Running;
        ServerList.Clear();
        Listen();
        m_stateMachine.SetState(State.Running, false);
        return true;
    }

    void Listen()
    {
        // Set before trying, so a failure at 100 leads to the next attempt at 103.
        m_nextTry = Time.RealNow + RetryPeriod;
        InitImplementation<NetDiscoveryImpl_WiFi>();
    }

    void InitImplementation<T>() where T : NetDiscoveryImpl, new()
    {
        var impl = new SceneObject(typeof(T).Name, Object).Add<T>();
        if (!impl.Init())
        {
            // A failed implementation is not kept: m_impl stays empty, which is what makes
            // OnStateUpdated try again.
            impl.Object.Destroy();
            return;
        }
        m_impl.Add(impl);
        impl.ServerAdded += OnServerAdded;
        impl.ServerRemoved += OnServerRemoved;
    }

    public void Shutdown()
    {
        if (m_stateMachine.State != State.Running) return;
        foreach (var impl in m_impl)
        {
            // From here on ServerList stays as it is, until the next Init clears it.
            impl.ServerAdded -= OnServerAdded;
            impl.ServerRemoved -= OnServerRemoved;
            impl.Shutdown();
        }
        m_stateMachine.SetState(State.ShuttingDown, false);
    }

    protected override void OnFrame() => m_stateMachine.UpdateState();

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        if (state == State.Running && m_impl.Count == 0 && Time.RealNow >= m_nextTry) Listen();
        // TrueForAll is true for an empty list, so shutting down also ends if the port was never
        // obtained.
        if (state == State.ShuttingDown && m_impl.TrueForAll(static impl => impl.IsShutdownComplete)) m_stateMachine.SetState(State.None, false);
    }

    void OnStateExited(State state, State nextState)
    {
        if (state != State.ShuttingDown) return;
        foreach (var impl in m_impl) impl.Object.Destroy();
        m_impl.Clear();
    }

    void OnServerAdded(NetDiscoveryServer server)
    {
        ServerList.Add(server);
        OnServerListChanged?.Invoke();
    }

    void OnServerRemoved(NetDiscoveryServer server)
    {
        ServerList.Remove(server);
        OnServerListChanged?.Invoke();
    }
}
