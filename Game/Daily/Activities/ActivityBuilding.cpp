/*
 * Shows a building whose state comes from a Lua script: closed or open, and with a bubble while
 * there is something to collect. onEnter() plays the first animation and starts poll(), which asks
 * the script every two seconds and changes the animation or bubble when the answer calls for it.
 * Taps on the building ask the script again and open its panel or explain why it is closed; taps
 * on the bubble open the panel directly. On a neighbour's farm neither the polling nor the taps do
 * anything.
 */
#include "Game/Daily/Activities/ActivityBuilding.h"

#include "Engine/Input/Touch.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <utility>

namespace
{
constexpr const char* script = "more_activities/controller.lua";
constexpr int withReward = 2; ///< the script's answer for an open building with something to collect
}

ActivityBuilding* ActivityBuilding::create()
{
    return engine::make<ActivityBuilding>();
}

ActivityBuilding* ActivityBuilding::getInstance()
{
    const engine::Node* const layer = GameScene::sharedFirstInstance()->getPanZoomLayer();
    // The tag alone doesn't prove the class, so the cast gives null for a node of another kind.
    return layer ? dynamic_cast<ActivityBuilding*>(layer->childByTag(kActivityBuildingTag)) : nullptr;
}

ActivityBuilding::ActivityBuilding() = default;

ActivityBuilding::~ActivityBuilding()
{
    // The bubble is a separate object that has to be told to go; dropping the reference alone
    // would skip its removeBubble().
    removeBubble();
}

bool ActivityBuilding::init()
{
    if (!Node::init() || !loadBuildingSkin())
        return false;
    setAutoBatchEnabled(true);
    return true;
}

bool ActivityBuilding::loadBuildingSkin()
{
    std::string sheet;
    std::string skin;
    GameUtil::getBuildingCCBIName(getBuildingName(), sheet, skin, true);
    // Nothing to do when this file already shows. Loading it again would rebuild the node and the
    // bubble for no change.
    if (skin == m_skin && getBuildingNode())
        return true;
    m_skin = skin;
    // The bubble is tied to the old building node, so one that was showing has to be made again on
    // the new node.
    const bool hadBubble = m_bubble;
    if (!OuterAreaBase::loadBuildingSkin())
        return false;
    if (hadBubble)
        createBubble();
    return true;
}

// What the script says

int ActivityBuilding::isValid()
{
    // The script leaves its answer here. What another one has left must not count when it fails.
    GlobalData* const data = GlobalData::instance();
    data->setTempInt(0);
    // The function returns nothing to C++; its answer comes back through the temporary integer, so
    // that must be read straight after the call.
    CLuaHelper::executeGlobalFunction(script, "more_activities_IsActivityStoryReady");
    return data->getTempInt();
}

void ActivityBuilding::openUI()
{
    CLuaHelper::executeGlobalFunction(script, "more_activities_OpenPanel");
}

void ActivityBuilding::onEnter()
{
    constexpr float pollSeconds = 2;
    OuterAreaBase::onEnter();
    if (GlobalData::instance()->isNeighbor())
        return;
    // Remembered before polling starts, so that poll() restarts the animation only on a real
    // change.
    m_isOpen = isValid() > 0;
    runAnimation(m_isOpen ? "saodong" : "idle");
    schedule({this, &ActivityBuilding::poll}, pollSeconds);
}

void ActivityBuilding::onExit()
{
    unschedule({this, &ActivityBuilding::poll});
    OuterAreaBase::onExit();
}

void ActivityBuilding::poll(float)
{
    const int answer = isValid();
    const bool isOpen = answer > 0;
    // Stores the new state and compares it with the old one in one step. Without the comparison
    // the animation would start over every two seconds.
    if (isOpen != std::exchange(m_isOpen, isOpen))
        runAnimation(isOpen ? "saodong" : "idle");
    // Only the answer 2 keeps a bubble. An answer of 1 leaves the building open without one.
    if (answer != withReward)
        removeBubble();
    else if (!m_bubble)
        createBubble();
}

// What it shows

void ActivityBuilding::runAnimation(const char* name)
{
    engine::AnimationManager* const animations = getAnimationManager();
    if (animations)
        animations->runAnimationsForSequenceNamed(name && animations->hasSequence(name) ? name : "saodong");
}

void ActivityBuilding::createBubble()
{
    removeBubble();
    // The bubble needs the node to stand on. The old one is gone by now either way.
    if (!getBuildingNode())
        return;
    m_bubble = engine::Ref<BubbleAboveArea>::adopt(new BubbleAboveArea);
    m_bubble->setAdjustByDevice(false);
    m_bubble->init("panelui_buttonqu.png", getBuildingNode(), {this, &ActivityBuilding::onBubbleClicked},
                   "bubble_collect.png", true);
    m_bubble->showBubble();
}

void ActivityBuilding::removeBubble()
{
    // The member is emptied first, so a nested call finds no bubble, and the local reference keeps
    // the object alive until its own removeBubble() returns.
    if (const engine::Ref<BubbleAboveArea> bubble = std::exchange(m_bubble, nullptr))
        bubble->removeBubble();
}

void ActivityBuilding::remove()
{
    removeFromParent();
}

// Taps

bool ActivityBuilding::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // While a guide runs the building takes no touches.
    return !CGuideService::sharedInstance()->isInGuideMode() && OuterAreaBase::ccTouchBegan(touch, event);
}

bool ActivityBuilding::isTouched(engine::Touch* touch)
{
    // Leaves out 15% on each side. On a building of 200 by 100, touches count from 30 to 170
    // across and from 15 to 85 up.
    constexpr float border = 0.15f;
    const engine::Node* const building = getBuildingNode();
    if (!building || !isOnStage())
        return false;
    const engine::Size& size = building->getContentSize();
    const engine::Rect middle(border * size.width, border * size.height, (1 - 2 * border) * size.width,
                              (1 - 2 * border) * size.height);
    return middle.contains(building->convertToNodeSpace(touch->getLocation()));
}

void ActivityBuilding::onClicked()
{
    if (GlobalData::instance()->isNeighbor() || getUnlocked())
        return;
    // Asked afresh, since the last poll may be up to two seconds old.
    const int answer = isValid();
    if (answer > 0)
    {
        getApp()->getAudioService()->playEffect("panel_open.mp3");
        return openUI();
    }
    // A negative answer carries the level needed: -12 puts 12 into the text.
    const std::string text = answer == 0 ? Zentik::localized("ac_coming_soon")
                                         : Zentik::getFilledText("ac_lv_not_reach", {std::to_string(-answer)});
    QMAlertWindow::Show(0, text.c_str(), nullptr, Zentik::localized("OK"), Zentik::localized("cancel"));
}
