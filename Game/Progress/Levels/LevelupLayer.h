#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

#include <string>
#include <vector>

class CLevelupGiftLayer;
class CPageScrollView;
class LevelupUnlockCell;
class StoreData;

/// Panel that celebrates a new level and shows what it unlocks. The award is paid while the panel is built.
class LevelupLayer : public CBaseLayer,
                     public engine::AnimationDelegate,
                     public engine::SelectorResolver,
                     public engine::MemberAssigner,
                     public engine::has_slots
{
public:
    /// Null without its layout.
    static LevelupLayer* create();

    bool init() override;
    void onEnter() override;
    void onExit() override;
    /// From now on the panel can be closed.
    void afterShow() override;
    /// At once. The crop gift or the later steps follow.
    void close() override;
    bool respondToBackBtn() override;
    bool canRespondToBackBtnNow() override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;

protected:
    void menuCallback(engine::Object* sender);

private:
    /// The layout has one form for a level that unlocks something, and one for all others.
    template <class T = engine::Node> T* getOfForm(const char* member) const;
    std::string getSequence(const char* name) const;
    void registerForTouches(float);
    void gatherUnlockedItems();
    void addLevel();
    void payAward();
    void addAward();
    void addPages();
    void twinkle();

    LayoutMembers m_nodes{"npcNode",  "titleNode", "titleLabel",  "levelNode", "scrollNode", "templeteNode",
                          "pageNode", "menu",      "coinsCount",  "rcCount",   "rcIcon",     "leftBtn",
                          "rightBtn", "menu1",     "coinsCount1", "rcCount1",  "rcIcon1",    "pointsCount1"};
    engine::Ref<engine::AnimationManager> m_animations;
    std::vector<engine::Ref<StoreData>> m_unlocked;
    std::vector<LevelupUnlockCell*> m_cells; ///< of the pages
    engine::Weak<CPageScrollView> m_pages;
    bool m_isReady = false;
    bool m_isClosing = false;
    int m_coins = 0;
    int m_premium = 0;
    engine::Ref<CLevelupGiftLayer> m_gift; ///< whose crops come at once, but are shown after this panel
    int m_level = 0;                       ///< that this panel tells of; others may follow while it waits
    bool m_isClosed = false;
    bool m_isTouchMoved = false;
};
