#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Scroll/TableView.h"

#include <map>
#include <string>

namespace engine
{
class MenuItemSprite;
class Sprite;
}

class CAchievementData;
class CAchievementLayer;

/// One achievement in the panel, with its ring, its stars and the reward to claim.
class AchievementCell : public engine::TableViewCell, public engine::TouchDelegate, public engine::has_slots
{
public:
    /// A fresh cell fills its ring before the player's eyes.
    static AchievementCell* create(CAchievementLayer* layer, CAchievementData* achievement, bool fresh);
    using engine::TableViewCell::init;
    bool init(CAchievementLayer* layer, CAchievementData* achievement, bool fresh);

    /// Shows another achievement. False when the layout lacks something.
    bool updateData(CAchievementData* achievement, bool fresh);
    void setAchievementTableLayer(CAchievementLayer* layer);

    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    void internetImageReady(const char* path, const char* name, const char* kind);

protected:
    // Buttons

    void getReward(engine::Object* sender);
    void showInfo(engine::Object* sender);

    // Drawing. Each is false when the layout lacks what it needs.

    bool initPanel();
    bool initParentNodeOfNewElements();
    bool initCellIcon();
    bool setupIcon(const char* path);
    bool initTitle();
    bool initDescription();
    bool addStars();
    bool addGoldStar(int index, bool animated);
    bool initProgressLabel();
    bool addProgress(bool fresh);
    void updateProgress();
    void addCompleteMark(bool animated);
    void addBtnGetReward();
    void addRewards(bool animated);
    /// The places of a reward's icon and amount, from 1. Null from the third reward on: it is paid, but the row has
    /// room for two. The info button lists them all.
    void getRewardNodes(int slot, engine::Node*& icon, engine::Node*& amount);
    void addRewardItem(int id, int count, int slot, bool animated);
    void addRewardIcon(engine::Node* iconAnchor, engine::Sprite* sprite, engine::Node* amountAnchor, int amount,
                       bool animated);
    bool initLockedMark();
    void showTapTipsLayer(engine::Touch* touch);

    // After a claim

    void upgradeUI();
    void runClaimButtonAnimation();
    void checkRewardingStatusAndRunAnimation(float);
    void apparitionStar(engine::Node* star);
    void sparkleBlast(engine::Node* star);

private:
    engine::Node* getAnchor(int tag) const;
    /// Puts it to an anchor's place, in front of or behind the others.
    void place(engine::Node* node, const engine::Node* anchor, int z, int tag);
    bool writeText(int tag, const std::string& text, bool bold);
    static void fadeIn(engine::Node* node, float delay);
    void removeClaimedRewards();
    engine::MenuItemSprite* getClaimButton() const;
    std::string getIconPath() const;

    bool m_touchMoved = false;
    engine::Weak<CAchievementLayer> m_panel;
    engine::Ref<CAchievementData> m_achievement;
    engine::Weak<engine::Node> m_content;  ///< holds the layout's anchors
    engine::Weak<engine::Node> m_root;     ///< of the layout
    engine::Weak<engine::Node> m_elements; ///< what this cell draws
    engine::Weak<engine::MenuItemSprite> m_infoButton;
    std::map<int, int> m_itemSlots; ///< items among the rewards, and their places
};
