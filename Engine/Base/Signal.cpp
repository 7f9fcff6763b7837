/*
 * Records each connection on both sides: the line has a slot for the listener, and the listener
 * notes the line and the slot's place, so either can end it. While a round runs, slots are emptied
 * or appended but not moved, because the round counts on places. The last round to end closes the
 * gaps. The signal and its running rounds hold the line together, and whoever lets go last deletes
 * it.
 */
#include "Engine/Base/Signal.h"

namespace engine
{
void SignalLine::connect(const Slot& slot)
{
    if (slot.listener->connectionTo(this))
        return;
    // The size is the place that the slot gets in the next step, so this has to come first.
    slot.listener->m_connections.push_back({this, m_slots.size()});
    m_slots.push_back(slot);
}

void SignalLine::disconnect(has_slots* listener)
{
    if (!listener)
        return;
    const has_slots::Connection* const connection = listener->connectionTo(this);
    if (!connection)
        return;
    const size_t slot = connection->slot;
    listener->forget(this);
    m_slots[slot].listener = nullptr;
    ++m_gaps;
    closeGaps();
}

void SignalLine::disconnectAll()
{
    for (size_t i = 0; i < m_slots.size(); ++i)
    {
        if (!m_slots[i].listener)
            continue;
        m_slots[i].listener->forget(this);
        m_slots[i].listener = nullptr;
        ++m_gaps;
    }
    closeGaps();
}

void SignalLine::letGo()
{
    if (--m_holders == 0)
        delete this;
}

// Waits until half the slots are gaps: of 10 slots, the fifth gap starts it.
void SignalLine::closeGaps()
{
    // Rounds count on the places, and closing each gap by itself would make the end of a large farm slow.
    if (m_rounds > 0 || m_gaps * 2 < m_slots.size())
        return;
    size_t next = 0;
    for (const Slot& slot : m_slots)
    {
        if (!slot.listener)
            continue;
        // Without this a later disconnect would empty the place of another listener.
        slot.listener->connectionTo(this)->slot = next;
        m_slots[next++] = slot;
    }
    m_slots.resize(next);
    m_gaps = 0;
}

SignalLine::Round::Round(SignalLine* line) : m_line(line), m_end(line->m_slots.size())
{
    ++m_line->m_holders;
    ++m_line->m_rounds;
}

SignalLine::Round::~Round()
{
    if (--m_line->m_rounds == 0)
        m_line->closeGaps();
    m_line->letGo();
}

bool SignalLine::Round::next(Slot& slot)
{
    while (m_next < m_end)
    {
        // A copy, since a listener that connects can make the vector move its slots.
        slot = m_line->m_slots[m_next++];
        if (!slot.listener)
            continue;
        // Such a listener is already being destroyed, but stays connected until ~has_slots runs.
        const bool dying = slot.object && slot.object->getRetainCount() == 0;
        if (!dying)
            return true;
    }
    return false;
}

has_slots::~has_slots()
{
    while (!m_connections.empty())
        m_connections.back().line->disconnect(this);
}

has_slots::Connection* has_slots::connectionTo(const SignalLine* line)
{
    for (Connection& connection : m_connections)
        if (connection.line == line)
            return &connection;
    return nullptr;
}

void has_slots::forget(const SignalLine* line)
{
    std::erase_if(m_connections, [line](const Connection& connection) { return connection.line == line; });
}
}
