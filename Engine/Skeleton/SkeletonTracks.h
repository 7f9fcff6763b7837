#pragma once

#include "Engine/Skeleton/SkeletonData.h"

#include <functional>
#include <map>
#include <vector>

namespace engine
{

class SkeletonPose;

/// One animation that plays, waits or fades out on a track.
class TrackEntry : public Object
{
public:
    Ref<Animation> animation;
    int track = 0;
    bool loop = false;
    double time = 0; ///< seconds played, over all rounds
    float delay = 0; ///< of a waiting one: it begins when the one before it has played so long
    float mix = 0;   ///< seconds in which the one before it fades into this one

private:
    friend class SkeletonTracks;

    float moment() const;

    Ref<TrackEntry> m_next;     ///< waits for this one
    Ref<TrackEntry> m_previous; ///< fades out below this one
    float m_faded = 0;          ///< seconds of the fading
    bool m_begun = false;       ///< has told its events at 0
};

/// Plays animations on numbered tracks, each laid over the ones below it.
class SkeletonTracks
{
public:
    enum class Moment
    {
        Start,
        Interrupt,
        End,
        Complete,
        Dispose,
        Event
    };
    /// False: the rest has to wait for the next report.
    using Listener = std::function<bool(Moment, TrackEntry*, const SkeletonEvent&)>;

    /// At once, in place of what plays and waits on the track.
    TrackEntry* play(int track, Animation* animation, bool loop, float mix);

    /// Begins `delay` seconds after the last entry of the track began; 0 or below: so long before that one's end, and
    /// early enough to have faded in by then.
    TrackEntry* queue(int track, Animation* animation, bool loop, float delay, float mix);

    void advance(float dt);

    /// Brings a pose at rest to this moment.
    void pose(SkeletonPose& pose) const;

    /// Tells what happened since the last call. The listener may do anything, also play other animations.
    void report(const Listener& listener);

private:
    struct Report
    {
        Moment moment;
        Ref<TrackEntry> entry;
        SkeletonEvent event;
    };

    void begin(Ref<TrackEntry>& current, const Ref<TrackEntry>& entry);
    void advance(TrackEntry& entry, float dt);
    void tellEvents(TrackEntry& entry, double from, double to);
    void finish(const Ref<TrackEntry>& entry);
    void forgetWaiting(TrackEntry& entry);

    std::map<int, Ref<TrackEntry>> m_tracks;
    std::vector<Report> m_reports;
};

}
