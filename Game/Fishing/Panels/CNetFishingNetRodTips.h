/*
 * Declares a panel that is its own touch and animation delegate and answers the back key. Between
 * the two touch methods m_touchedId carries the item, and m_isLeaving lets the closing run just
 * once.
 */
#pragma once

#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"
#include "Game/Common/BackKey/CActionToSysBar.h"

#include <map>

class MaskLayer;

namespace engine
{
class ScrollView;
}

/// Panel that shows which rod belongs to which net.
class CNetFishingNetRodTips : public engine::Node,
                              public engine::TouchDelegate,
                              public engine::AnimationDelegate,
                              public CActionToSysBar
{
public:
    static CNetFishingNetRodTips* create();

    CNetFishingNetRodTips();
    ~CNetFishingNetRodTips() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;
    bool respondToBackBtn() override;
    void menuCallBack(engine::Object* sender);

    /// 0 for none.
    int getTouchedItemID(engine::Touch* touch);

private:
    void addRows(engine::Node* area, engine::Node* sample);
    void addItem(engine::Node* holder, int itemId);

    // Strong, because the destructor still has to reach the manager to clear its delegate.
    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<MaskLayer> m_mask;
    engine::Weak<engine::ScrollView> m_list;
    // Weak entries can outlast their nodes, so a found one is tested before use.
    std::map<int, engine::Weak<engine::Node>> m_holders; ///< of the pictures, by item id
    // Item under the finger when the touch began; 0 for none, as recorded ids are above 0.
    int m_touchedId = 0;
    bool m_isLeaving = false;
};
