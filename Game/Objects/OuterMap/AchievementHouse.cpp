/*
 * Runs the achievement building on the outer map and its sign of waiting rewards, a bubble with a
 * pulsing shader. The achievement controller keeps the flag for the sign, while this object holds
 * the bubble and the clock of the pulse. A change passes through showStatue, which may store the
 * flag and then switches bubble and pulse together. Loading a skin puts the sign back from the
 * flag. While the pulse is on, update moves the clock and refresh turns it into a shader value.
 */
#include "Game/Objects/OuterMap/AchievementHouse.h"

#include "Engine/Render/ShaderCache.h"
#include "Engine/Render/ShaderProgram.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Daily/Activities/ActivityBuilding.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/OuterMap/LockedAlert.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Progress/Awards/CAchievementData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Widget/ActivityBubble.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <utility>

namespace
{
constexpr const char* pulsePrograms[] = {"hsv_color", "hsv_texture"};
// The sine in refresh runs at 3.5 times the clock, so 20 pi seconds make 70 pi, or 35 whole turns.
// The clock can therefore go back to 0 without a visible jump.
constexpr float pulsePeriod = 20 * std::numbers::pi_v<float>; ///< seconds

engine::ShaderProgram* program(const char* name)
{
    return engine::ShaderCache::instance()->get(name);
}

/// Rewards of activities that wait to be collected.
int countActivityRewards(const CAchievementContext& context)
{
    int count = 0;
    if (const engine::Array* const achievements = context.getAchievementData(AchievementCategoryActivity))
        for (engine::Object* const object : *achievements)
            if (auto* const achievement = dynamic_cast<CAchievementData*>(object))
            {
                const CAchievementState* const state = achievement->getAchievementState();
                // An achievement at phase 3 with rewards taken up to phase 1 adds 2. The lower
                // bound of 0 keeps one that is ahead in rewards from cancelling those of others.
                count += std::max(0, state->getCurrPhase() - state->getRewardsPhase());
            }
    return count;
}
}

AchievementHouse* AchievementHouse::sharedInstance()
{
    static constinit Zentik::Lasting<AchievementHouse> one;
    return one.get();
}

AchievementHouse::AchievementHouse() = default;

AchievementHouse::~AchievementHouse() = default;

bool AchievementHouse::init()
{
    return loadBuildingSkin();
}

std::string AchievementHouse::getBuildingName()
{
    return "achievement_house";
}

bool AchievementHouse::loadBuildingSkin()
{
    // The bubble hangs on the building's node, so it goes before the skin is loaded. A reference
    // left over would also keep showStatusBubble from making one for the new node. adjustStatue
    // then brings the sign back if the flag is set.
    removeBubble();
    const bool isLoaded = OuterAreaBase::loadBuildingSkin();
    adjustStatue();
    return isLoaded;
}

void AchievementHouse::onEnter()
{
    OuterAreaBase::onEnter();
    if (!ActivityBuilding::getInstance() || ActivityBuilding::isValid() > 0)
        return;
    // Rewards of an activity that is over can't be collected.
    const CAchievementContext& context = *controllers()->getAchievementController()->getAchievementContext();
    const int waiting = context.getRewardsToGet();
    // Hides the sign only if the activity accounts for everything that waits. With 2 waiting and 2
    // from the activity it goes; with 3 waiting and 2 from the activity it stays for the third.
    if (waiting >= 1 && countActivityRewards(context) >= waiting)
        changeShowState(false);
}

void AchievementHouse::onExit()
{
    OuterAreaBase::onExit();
    removeBubble();
}

bool AchievementHouse::isAchievementHouseVisible()
{
    return getParent() && getBuildingNode() && isUnlocked();
}

// What tells that rewards wait

void AchievementHouse::adjustStatue()
{
    CAchievementController* const achievements = controllers()->getAchievementController();
    if (!getBuildingNode() || !achievements->getStatueFlag())
        return;
    const bool isOwn = GlobalData::instance()->isMyFarm();
    // Not stored, so that a visit to another farm hides the sign but leaves the flag for the
    // return home.
    showStatue(isOwn, false);
    if (!isOwn || !achievements->getShowHudHintAfterLoading())
        return;
    if (HUDLayer* const hud = hudOnScreen())
        hud->showAchievementTipBtn(true);
}

void AchievementHouse::changeShowState(bool show)
{
    if (AchievementHouse* const house = sharedInstance())
        house->showStatue(show, true);
}

void AchievementHouse::showStatue(bool show, bool store)
{
    if (!getBuildingNode())
        return;
    if (store)
        controllers()->getAchievementController()->setStatueFlag(show);
    // Comes after the storing: a sign switched on during a visit is remembered, but not shown
    // there. Hiding works on every farm.
    if (show && !GlobalData::instance()->isMyFarm())
        return;
    showStatusBubble(show);
    blink(show);
}

void AchievementHouse::showStatusBubble(bool show)
{
    engine::Node* const house = getBuildingNode();
    // Made at the first show and then kept, so hiding only makes it invisible. Hiding before that
    // does nothing.
    if (show && !m_bubble && house)
    {
        constexpr int order = 5;
        constexpr int tag = 100;
        m_bubble = ActivityBubble::create();
        if (!m_bubble)
            return;
        const engine::Size& size = house->getContentSize();
        // The bubble's lower middle sits on the upper middle of the house: for a house of 200 by
        // 150, at (100, 150).
        m_bubble->setAnchorPoint({0.5f, 0});
        m_bubble->setIgnoreAnchor(false);
        m_bubble->setPosition(size.width / 2, size.height);
        house->addChild(m_bubble.get(), order, tag);
    }
    if (!m_bubble)
        return;
    if (show)
    {
        getApp()->getTextureManager()->loadTextureSheet("menu.plist");
        m_bubble->changeIcon("menu_achievement.png", 0.4f);
        m_bubble->playAnim("idle");
    }
    m_bubble->setVisible(show);
}

void AchievementHouse::removeBubble()
{
    // The member is cleared first, while the local reference keeps the bubble alive until it has
    // left its parent. A second call finds null and does nothing.
    if (const engine::Ref<ActivityBubble> bubble = std::exchange(m_bubble, nullptr))
        bubble->removeFromParent();
}

void AchievementHouse::blink(bool on)
{
    if (!getBuildingNode() || !GlobalData::instance()->getIsBlinkOn())
        return;
    m_isBlinking = on;
    // Taken off before it may be scheduled again, so switching on twice restarts the pulse instead
    // of scheduling it twice.
    unscheduleUpdate();
    m_time = 0;
    if (on)
    {
        FX::setRecursiveShader(this, program("hsv_texture"));
        scheduleUpdate();
    }
    else
        FX::resetRecursiveShader(this);
}

void AchievementHouse::update(float dt)
{
    m_time += dt;
    if (m_time >= pulsePeriod)
        m_time = 0;
}

void AchievementHouse::refresh()
{
    OuterAreaBase::refresh();
    if (!m_isBlinking)
        return;
    // The sine is brought from -1..1 to 0..1 and then to 0..0.7. At time 0 it gives about 0.64.
    const float glow = (std::sin(3.5f * m_time + 1) * 0.5f + 0.5f) * 0.7f;
    for (const char* const name : pulsePrograms)
        if (engine::ShaderProgram* const pulse = program(name))
            pulse->setUniform(pulse->uniformLocation("time"), glow);
}

// Taps

bool AchievementHouse::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // The base sees the touch only after both checks, so neither a stranger's farm nor a running
    // guide lets a tap begin.
    return !GlobalData::instance()->isStranger() && !CGuideService::sharedInstance()->isInGuideMode() &&
           OuterAreaBase::ccTouchBegan(touch, event);
}

void AchievementHouse::tryOpenAchievementLayer()
{
    onClicked();
}

bool AchievementHouse::isUnlocked()
{
    return GlobalData::instance()->getPlayerData()->getLevel() > 1;
}

void AchievementHouse::onClickedIfLocked()
{
    showLockedAlert("achieve_house_level1");
}

void AchievementHouse::onClickedIfUnlocked()
{
    GameScene::sharedInstance()->showAchievementLayer();
}
