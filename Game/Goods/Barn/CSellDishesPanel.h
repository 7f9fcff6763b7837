#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Script/ScriptHandler.h"
#include "Game/Common/BackKey/CActionToSysBar.h"

#include <map>
#include <string>
#include <vector>

class CDishNode;

namespace engine
{
class Array;
class Dictionary;
class Label;
class Sprite;
}

/// Bonus for selling a dish: kind and amount.
struct DishReward
{
    std::string kind; ///< as IconNodeUtil knows them
    int amount = 0;
};

/// Pop-up in which the player picks dishes to sell for a bonus. Scripts fill it, and get what was chosen.
class CSellDishesPanel : public engine::Layer,
                         public engine::SelectorResolver,
                         public engine::MemberAssigner,
                         public engine::AnimationDelegate,
                         public CActionToSysBar,
                         public engine::has_slots
{
public:
    /// Up to three dishes, and how many can be chosen in all. Null for a null array.
    static CSellDishesPanel* create(engine::Array* itemIds, int limit);

    CSellDishesPanel();
    ~CSellDishesPanel() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void closeThis();
    void close();
    bool respondToBackBtn() override;

    /// A script function that gets the counts by item id.
    void setScriptCallback(int handler);
    /// The first dish has no bonus.
    void addReward(int dish, int amount, const char* kind);
    void setTitle(const char* title);
    void setShowLeftArrow(bool left);
    bool isShowLeftArrow() const { return m_showLeftArrow; }
    using engine::Layer::setPosition;
    void setPosition(const engine::Point& point) override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }
    bool onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*) override { return false; }
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    void setupDishes(engine::Array* itemIds);
    void setSellNum(int count);
    void updateDishNums();
    void updateDishReward();
    void setRewardNum(unsigned index, int amount);
    void setIcon(unsigned index, engine::Sprite* icon);
    void setRewardVisible(unsigned index, bool visible);
    bool hasDishChoosed() const;
    void onButtonSell(engine::Object* sender);
    void executeScriptCallback(engine::Dictionary* counts);
    void showBonusTip(engine::Touch* touch);
    engine::Array* createTipNodes();

private:
    /// One of the two places for a bonus.
    struct RewardPlace
    {
        engine::Weak<engine::Node> icon;
        engine::Weak<engine::Label> amount;
    };

    void addCaptions();
    void layOutDishes();
    void choose(const engine::Point& place);
    int countChosen() const;

    engine::Ref<engine::AnimationManager> m_animationManager;
    engine::Weak<engine::Node> m_box;
    engine::Weak<engine::Node> m_rewardPanel;
    engine::Weak<engine::Node> m_hint; ///< in place of the rewards
    engine::Weak<engine::Label> m_countLabel;
    RewardPlace m_rewardPlaces[2];
    std::vector<engine::Ref<CDishNode>> m_dishes;
    std::map<int, int> m_chosen;                      ///< counts by item id
    std::map<int, std::vector<DishReward>> m_rewards; ///< by the dish's place
    std::vector<engine::ScriptHandler> m_scriptCallbacks;
    int m_limit = 0;
    bool m_hasMoved = false; ///< in the present touch
    bool m_isClosing = false;
    bool m_showLeftArrow = true;
};
