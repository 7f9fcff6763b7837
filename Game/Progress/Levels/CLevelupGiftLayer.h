#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

class CPageScrollView;
class StoreData;

namespace engine
{
class Menu;
}

/// Panel that gives the crops of the seeds a level unlocks.
class CLevelupGiftLayer : public CBaseLayer,
                          public engine::AnimationDelegate,
                          public engine::SelectorResolver,
                          public engine::MemberAssigner,
                          public engine::has_slots
{
public:
    /// The gift is in the gift box at once. Null when the level unlocks no seed that counts.
    static CLevelupGiftLayer* create(int level);

    using CBaseLayer::init;
    bool init(int level);
    void onEnter() override;
    void onExit() override;
    void afterShow() override;
    void close() override;
    bool respondToBackBtn() override;
    bool canRespondToBackBtnNow() override;

    /// How many crops of each seed, as the newbie buff has it.
    static int getLevelupRewardCount();
    /// What the seed grows into, or 0.
    int getProductId(StoreData* seed);
    /// The shop sells it for a while only.
    bool isLimitedItem(int id);

    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch*, engine::Event*) override {}
    void completedAnimationSequenceNamed(const char* name) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object*, const char*) override { return {}; }
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*) override { return false; }

protected:
    /// No sender closes the panel.
    void menuCallback(engine::Object* sender);

private:
    struct Reward
    {
        int crop; ///< its item id
        int count;
        engine::Node* icon; ///< of the pages
    };

    void gatherSeeds(int level);
    void registerForTouches(float);
    void setupMenu();
    /// Null without the area or the template, which is hidden.
    CPageScrollView* addPages(int areaTag, engine::Node* model, int pages, int seedsAtRest);
    void addSeedPages();
    void addCropPages();
    void claim();
    void playNext(float);

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_content;
    engine::Weak<engine::Menu> m_menu;
    engine::Weak<CPageScrollView> m_cropPages;
    std::vector<engine::Ref<StoreData>> m_seeds;
    std::vector<Reward> m_rewards;
    int m_claimIndex = -1; ///< of the reward that flew last; -1 while none does
    bool m_isClaiming = false;
    bool m_isReady = false;
    bool m_isClosing = false;
    bool m_isClosed = false;
};
