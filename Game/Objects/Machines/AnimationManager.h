#pragma once

#include "Engine/Scene/Node.h"
#include "Game/Objects/Machines/AnimationObject.h"

#include <map>
#include <string>
#include <vector>

/// The timeline of a producer's animation, in steps of 0.1 seconds. It keeps in step with the server's time, and tells
/// the producer, its parent, when the production is over. Some steps play now and then while nothing is produced.
class AnimationManager : public engine::Node
{
public:
    /// As many tenths of a second as the production takes.
    explicit AnimationManager(int slots);
    ~AnimationManager() override;

    // Steps that start beyond the end are left out. Random ones have no start.

    /// A step that shows or hides the sprite.
    void addAnimationObject(int id, bool random, kAnimationType type, engine::Sprite* sprite, bool visible,
                            float startTime);
    /// A step that stops the steps with an id.
    void addAnimationObject(int id, bool random, kAnimationType type, int idToStop, float startTime);
    /// A step that puts the sprite to a position at once.
    void addAnimationObject(int id, bool random, kAnimationType type, engine::Sprite* sprite,
                            const engine::Point& position, float startTime);
    /// A step that moves the sprite to a position.
    void addAnimationObject(int id, bool random, kAnimationType type, engine::Sprite* sprite,
                            const engine::Point& position, float startTime, float duration);
    /// A step that shows frames one after another.
    void addAnimationObject(int id, bool random, kAnimationType type, engine::Sprite* sprite, engine::Array* frameNames,
                            float startTime, float frameInterval, float loopPause, int loopCount, bool withInputId,
                            int inputIndex, const std::string& prefix);

    void startAnimation();
    void restartAnimation();
    void stopAnimation();
    void stopAnimationWithId(int id);
    void startRandomAniamtions();
    /// Drops the end of the timeline.
    void trimAnimation(int slots);

    /// The producer is busy.
    bool isScheduled() const { return m_isScheduled; }
    int getTickCount() const { return m_tick; }
    /// Whole seconds.
    int remainingProcessingTime() const;
    /// How much has passed, whatever the name says: 0 to 100.
    int remainingProcessingTimeInPercentage() const;

private:
    void addStep(const engine::Ref<AnimationObject>& step, bool random);
    /// Starts what lies in the slots from the first one to before the last one.
    void startSlots(int first, int last);
    void stopAllSteps();
    /// Starts all that lies before the present moment.
    void fastForwardAnimation();
    void animationSchedule(float);
    void playRandomAnimation(float);

    int m_slotCount = 0;
    std::multimap<int, engine::Ref<AnimationObject>> m_steps; ///< by slot; hours have many slots and few steps
    std::vector<engine::Ref<AnimationObject>> m_randomObjects;
    int m_tick = 0;            ///< the next slot
    float m_secondsInSlot = 0; ///< gone by since the last one began
    bool m_isScheduled = false;
};
