/*
 * Takes animations through waiting, playing and fading out, and lays them over a pose. On each
 * track m_next leads from the present entry to those that wait, and m_previous to those that still
 * fade. play() and queue() extend these chains, advance() moves time and switches entries, and
 * pose() only reads. What happens is gathered in m_reports and handed out by report(), so no
 * listener runs in the middle of a change to the chains.
 */
#include "Engine/Skeleton/SkeletonTracks.h"

#include "Engine/Skeleton/SkeletonPose.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace engine
{

namespace
{

TrackEntry* makeEntry(int track, Animation* animation, bool loop, float mix)
{
    auto* const entry = autoreleased(new TrackEntry);
    entry->animation = animation;
    entry->track = track;
    entry->loop = loop;
    entry->mix = mix;
    return entry;
}

/// When the round that plays at this time ends.
float endOfRound(const TrackEntry& entry)
{
    const float duration = entry.animation->duration;
    // With a duration of 2, a loop at 5 seconds gives 2 * (1 + 2) = 6.
    return entry.loop && duration > 0 ? static_cast<float>(duration * (1 + std::floor(entry.time / duration)))
                                      : duration;
}

}

// A loop starts over, so with a duration of 2 the time 5 shows moment 1; otherwise the last moment
// is held.
float TrackEntry::moment() const
{
    const float duration = animation->duration;
    if (time < duration)
        return static_cast<float>(time);
    return loop && duration > 0 ? static_cast<float>(std::fmod(time, duration)) : duration;
}

TrackEntry* SkeletonTracks::play(int track, Animation* animation, bool loop, float mix)
{
    TrackEntry* const entry = makeEntry(track, animation, loop, mix);
    // A new track is empty only until begin() fills it, so advance() and pose() can use the entry
    // without a test.
    begin(m_tracks[track], entry);
    return entry;
}

TrackEntry* SkeletonTracks::queue(int track, Animation* animation, bool loop, float delay, float mix)
{
    const auto playing = m_tracks.find(track);
    if (playing == m_tracks.end())
        return play(track, animation, loop, mix);

    TrackEntry* last = playing->second;
    while (last->m_next)
        last = last->m_next;
    TrackEntry* const entry = makeEntry(track, animation, loop, mix);
    // If the last entry loops with a duration of 2 and is at 3, its round ends at 4; a delay of
    // -0.5 and a mix of 0.25 then give 3.25.
    entry->delay = delay > 0 ? delay : std::max(0.f, endOfRound(*last) + delay - mix);
    last->m_next = entry;
    return entry;
}

void SkeletonTracks::begin(Ref<TrackEntry>& current, const Ref<TrackEntry>& entry)
{
    const Ref<TrackEntry> old = current;
    current = entry;
    if (old)
    {
        // An entry from the queue keeps those that wait behind it. Any other one drops the whole
        // queue.
        if (old->m_next != entry)
            forgetWaiting(*old);
        old->m_next = nullptr;
        m_reports.push_back({Moment::Interrupt, old, {}});
        // One that was never seen leaves its place to what it would have replaced.
        if (entry->mix > 0)
            entry->m_previous = old->m_begun ? old : std::exchange(old->m_previous, nullptr);
        // If A plays, and B and then C are started with a mix before the next advance(), C fades
        // from A and B ends here. With a mix of 0 all that still faded ends too.
        if (entry->m_previous != old)
            finish(old);
    }
    m_reports.push_back({Moment::Start, entry, {}});
}

void SkeletonTracks::forgetWaiting(TrackEntry& entry)
{
    // They never started, so they get no End. The caller cuts the chain.
    for (Ref<TrackEntry> waiting = entry.m_next; waiting; waiting = waiting->m_next)
        m_reports.push_back({Moment::Dispose, waiting, {}});
}

/// Also of all that still faded out below it.
void SkeletonTracks::finish(const Ref<TrackEntry>& entry)
{
    for (Ref<TrackEntry> old = entry; old;)
    {
        m_reports.push_back({Moment::End, old, {}});
        m_reports.push_back({Moment::Dispose, old, {}});
        const Ref<TrackEntry> below = old->m_previous;
        old->m_previous = nullptr;
        old = below;
    }
}

void SkeletonTracks::advance(float dt)
{
    for (auto& [track, current] : m_tracks)
    {
        advance(*current, dt);
        // One long step can pass several entries. What goes beyond the delay is handed on: at 2.3
        // with a delay of 2, the new entry begins with 0.3.
        while (current->m_next && current->time >= current->m_next->delay)
        {
            const auto rest = static_cast<float>(current->time - current->m_next->delay);
            // The copy is needed because begin() clears the old entry's m_next, which its
            // reference would otherwise point to.
            begin(current, Ref<TrackEntry>(current->m_next));
            advance(*current, rest);
        }
    }
}

void SkeletonTracks::advance(TrackEntry& entry, float dt)
{
    const double from = entry.time;
    entry.time += dt;
    tellEvents(entry, from, entry.time);
    const float duration = entry.animation->duration;
    // Told once, when the end is crossed; the test of m_begun covers a duration of 0. This and the
    // events need m_begun as it was before this step.
    if (!entry.loop && entry.time >= duration && (from < duration || !entry.m_begun))
        m_reports.push_back({Moment::Complete, &entry, {}});
    entry.m_begun = true;

    entry.m_faded += dt;
    // Fading entries keep moving but tell no more events.
    for (TrackEntry* old = entry.m_previous; old; old = old->m_previous)
    {
        old->time += dt;
        old->m_faded += dt;
    }
    for (TrackEntry* shown = &entry; shown->m_previous; shown = shown->m_previous)
    {
        // The uppermost fade that is complete hides everything below it, so all of that ends at
        // once.
        if (shown->m_faded < shown->mix)
            continue;
        finish(shown->m_previous);
        shown->m_previous = nullptr;
        return;
    }
}

/// Those after `from` up to `to`; at the very start also those at 0. After a long pause only those of the last rounds.
void SkeletonTracks::tellEvents(TrackEntry& entry, double from, double to)
{
    const std::vector<EventKey>& events = entry.animation->events;
    const double duration = entry.animation->duration;
    if (events.empty())
        return;

    const double lastRound = entry.loop && duration > 0 ? std::floor(to / duration) : 0;
    // With a duration of 2, a step from 3.5 to 4.5 looks at rounds 1 and 2: keys at 1.8 and 0.2
    // are told at 3.8 and 4.2, in that order. Without a loop, round -1 is skipped.
    for (const double round : {lastRound - 1, lastRound})
    {
        for (const EventKey& key : events)
        {
            const double moment = key.time + round * duration;
            if (round >= 0 && moment <= to && (moment > from || (!entry.m_begun && moment == 0)))
                m_reports.push_back({Moment::Event, &entry, key.event});
        }
    }
}

void SkeletonTracks::pose(SkeletonPose& pose) const
{
    // The map is sorted, so higher track numbers are laid over lower ones.
    for (const auto& [track, current] : m_tracks)
    {
        if (!current->m_previous)
        {
            pose.apply(*current->animation, current->moment());
            continue;
        }

        // From the oldest that still fades to the present one, each over what lies below this track.
        std::vector<const TrackEntry*> entries;
        for (const TrackEntry* entry = current; entry; entry = entry->m_previous)
            entries.push_back(entry);
        const SkeletonPose below = pose;
        pose.apply(*entries.back()->animation, entries.back()->moment());
        for (auto entry = std::next(entries.rbegin()); entry != entries.rend(); ++entry)
        {
            const SkeletonPose from = pose;
            // Starting again from below keeps values that only the older animation sets from
            // staying at full strength.
            pose = below;
            pose.apply(*(*entry)->animation, (*entry)->moment());
            // The mix isn't 0 here, as begin() links an older entry only below one with a mix
            // above 0.
            pose.mix(from, std::min(1.f, (*entry)->m_faded / (*entry)->mix));
        }
    }
}

void SkeletonTracks::report(const Listener& listener)
{
    // Taken out first, because a listener that plays something adds to m_reports during the loop.
    const std::vector<Report> reports = std::exchange(m_reports, {});
    for (auto report = reports.begin(); report != reports.end(); ++report)
    {
        if (listener(report->moment, report->entry, report->event))
            continue;
        // The rest goes before whatever was added meanwhile, which keeps the order. The report
        // just handed over counts as told.
        m_reports.insert(m_reports.begin(), std::next(report), reports.end());
        return;
    }
}

}
