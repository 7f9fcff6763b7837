#pragma once

#include "Game/CollectableDecoration/CollectableDecoration.h"

#include <string>

namespace engine
{
class Event;
class Touch;
}

class AreaData;

/// The tree on the farm that yields premium currency from time to time.
class RcTree : public CollectableDecoration
{
public:
    explicit RcTree(AreaData* record);
    ~RcTree() override;

    void onEnter() override;
    void onExit() override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

    /// The player has bought more times to collect.
    void restartWorking();
    void touchDecoraiton();
    /// These two tell whether something changed.
    bool showBubble();
    bool hideBubble();

protected:
    void initRcTreeCCB();
    void initDecorationState();
    void startRcTreeCollectCountDown();
    void setDecorationState(int state);
    void addBubbleContent();
    void updateCountTimeLabelState();
    std::string getCollectRemainTime();
    void updateRcTreeCollectCountTime(float);
    void collectRcAction();
};
