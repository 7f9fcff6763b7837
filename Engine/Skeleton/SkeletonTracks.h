#pragma once

#include "Engine/Skeleton/SkeletonData.h"

#include <functional>
#include <map>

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
    float time = 0;  ///< seconds played, over all rounds
    float delay = 0; ///< seconds after the entry before it began at which this one begins
    float mix = 0;   ///< seconds in which the entry before it fades into this one

private:
    friend class SkeletonTracks;
    Ref<TrackEntry> m_next;     ///< waits for this one
    Ref<TrackEntry> m_previous; ///< fades out below this one
    float m_eventTime = -1;     ///< up to which events were told; -1 = none yet
    bool m_completed = false;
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
    using Listener = std::function<void(Moment, TrackEntry*, const SkeletonEvent*)>;

    TrackEntry* play(int track, Animation* animation, bool loop, float mix);

    /// Begins `delay` seconds after the last entry of the track began; 0 or below: at its end, less the fading time.
    TrackEntry* queue(int track, Animation* animation, bool loop, float delay, float mix);

    TrackEntry* current(int track) const;

    /// Moves all tracks on and poses the skeleton.
    void update(float dt, SkeletonPose& pose);

    /// Tells what happened since the last call. The listener may do anything, also play other animations.
    void report(const Listener& listener);

private:
    struct Report
    {
        Moment moment;
        Ref<TrackEntry> entry;
        SkeletonEvent event;
    };

    void begin(int track, Ref<TrackEntry> entry);
    void advance(TrackEntry& entry, float dt);
    void finish(TrackEntry& entry);

    std::map<int, Ref<TrackEntry>> m_tracks;
    std::vector<Report> m_reports;
};

}
