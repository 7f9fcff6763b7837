#pragma once

#include "Game/Objects/CollectingDecorations/CollectableDecoration.h"

#include <string>

namespace engine
{
class Label;
}

class RcTreeData;
class RcTreeSetting;

/// The tree on the farm that yields premium currency from time to time.
class RcTree : public CollectableDecoration
{
public:
    explicit RcTree(AreaData* record);
    ~RcTree() override;

    void onEnter() override;
    void onExit() override;
    void resume() override;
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

private:
    /// Null on a neighbour's farm, and when the offer is gone.
    static RcTreeData* getTree();
    static const RcTreeSetting* getSetting();
    static int getTimesLeft();
    static std::string getTimesLeftText();
    void run(const char* sequence);
    void countDown(bool on);
    /// After a collection. The tree grows again unless that was the last time.
    void wait();

    engine::Weak<engine::Node> m_root;
    engine::Weak<engine::Node> m_tip; ///< the bubble of the layout
    engine::Weak<engine::Label> m_timesLabel;
    engine::Weak<engine::Label> m_timeLabel;
    int64_t m_secondsLeft = 0;
};
