#pragma once

#include "Game/Objects/OuterMap/OuterAreaBase.h"

class ActivityBubble;

/// The building of the achievements. While rewards wait, it pulses under a bubble.
class AchievementHouse : public OuterAreaBase
{
public:
    AchievementHouse();
    ~AchievementHouse() override;
    /// Made at the first call, and not yet initialised.
    static AchievementHouse* sharedInstance();
    bool init() override;

    // The "statue" is what tells of waiting rewards: the bubble and the pulse.

    /// Shows it where the achievement controller says so.
    void adjustStatue();
    /// Never on a farm of somebody else. Storing tells the controller, too.
    void showStatue(bool show, bool store);
    static void changeShowState(bool show);
    void showStatusBubble(bool show);
    void blink(bool on);
    bool isBlinking() const { return m_isBlinking; }
    void tryOpenAchievementLayer();
    bool isAchievementHouseVisible();

    std::string getBuildingName() override;
    bool loadBuildingSkin() override;
    void removeBubble() override;
    bool isUnlocked() override;
    void onClickedIfLocked() override;
    void onClickedIfUnlocked() override;
    void onEnter() override;
    void onExit() override;
    void update(float dt) override;
    void refresh() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

private:
    float m_time = 0; ///< seconds of the pulse
    bool m_isBlinking = false;
    engine::Ref<ActivityBubble> m_bubble;
};
