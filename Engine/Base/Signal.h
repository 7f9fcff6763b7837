#pragma once

#include "Engine/Base/Callback.h"

#include <vector>

namespace engine
{
class has_slots;

/// Who listens to one signal, in which order. It outlives the signal while that is being emitted.
class SignalLine
{
public:
    struct Slot
    {
        has_slots* listener;
        Object* object;
        AnyMethod method;
    };

    /// A listener that is connected already stays as it is.
    void connect(const Slot& slot);
    void disconnect(has_slots* listener);
    void disconnectAll();
    void letGo();

    /// One round over those who are connected as it begins and still are when their turn comes.
    class Round
    {
    public:
        explicit Round(SignalLine* line);
        ~Round();
        Round(const Round&) = delete;
        Round& operator=(const Round&) = delete;
        /// False at the end.
        bool next(Slot& slot);

    private:
        SignalLine* m_line;
        size_t m_next = 0;
        size_t m_end;
    };

private:
    void closeGaps();

    std::vector<Slot> m_slots; ///< without listener: a gap, closed between rounds
    size_t m_gaps = 0;
    int m_holders = 1;
    int m_rounds = 0;
};

/// The base of whoever listens to signals. It is disconnected from all of them when it dies; a copy has no connections.
class has_slots
{
public:
    has_slots() = default;
    has_slots(const has_slots&) {}
    has_slots& operator=(const has_slots&) { return *this; }

protected:
    virtual ~has_slots();

private:
    friend class SignalLine;
    struct Connection
    {
        SignalLine* line;
        size_t slot;
    };
    Connection* connectionTo(const SignalLine* line);
    void forget(const SignalLine* line);

    std::vector<Connection> m_connections;
};

/// An event that objects tell each other without knowing each other, on the main thread. Listeners are called at once,
/// in order of connection, and may do anything: disconnect, connect, emit again, destroy listeners or the signal.
/// Who connects during an emission hears the next one.
template <class... A> class Signal
{
public:
    constexpr Signal() = default;
    /// A copy has no listeners.
    Signal(const Signal&) {}
    Signal& operator=(const Signal&) { return *this; }
    ~Signal()
    {
        if (!m_line)
            return;
        m_line->disconnectAll();
        m_line->letGo();
    }

    /// A listener has one connection, whatever the function: a second one changes nothing.
    template <class T, class U> void connect(T* listener, void (U::*function)(A...))
    {
        const Method<A...> method(static_cast<U*>(listener), function);
        if (!method)
            return;
        if (!m_line)
            m_line = new SignalLine;
        m_line->connect({listener, objectOf(listener), method.any()});
    }
    void disconnect(has_slots* listener)
    {
        if (m_line)
            m_line->disconnect(listener);
    }
    void disconnectAll()
    {
        if (m_line)
            m_line->disconnectAll();
    }

    void operator()(A... arguments) const
    {
        if (!m_line)
            return;
        SignalLine::Round round(m_line);
        SignalLine::Slot slot;
        while (round.next(slot))
        {
            const Ref<Object> receiver(slot.object);
            Method<A...>(slot.method)(arguments...);
        }
    }

private:
    SignalLine* m_line = nullptr;
};
}

namespace sigslot
{
using engine::has_slots;
using signal0 = engine::Signal<>;
template <class A> using signal1 = engine::Signal<A>;
template <class A, class B> using signal2 = engine::Signal<A, B>;
template <class A, class B, class C> using signal3 = engine::Signal<A, B, C>;
template <class A, class B, class C, class D> using signal4 = engine::Signal<A, B, C, D>;
template <class A, class B, class C, class D, class E> using signal5 = engine::Signal<A, B, C, D, E>;
}
