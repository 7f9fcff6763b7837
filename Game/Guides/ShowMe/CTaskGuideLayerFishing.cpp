/*
 * Teaches fishing in two lessons, the first cast and the first net, by lighting one control after
 * another and waiting for what its use brings about. The update methods act on even values of
 * m_nStep and raise it to an odd one, which stands for waiting. The way on is a pause, a condition
 * given to scheduleWait, or a tap handled by the touch methods. Panels and the catch layer are
 * looked up anew whenever they are needed, since they come and go with the player's actions, and
 * null means closed. When the fishing scene itself is gone, the lesson ends.
 */
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Fishing/CFishingGuideLayer.h"
#include "Game/Fishing/Panels/CFishingBaitTradeCell.h"
#include "Game/Fishing/Panels/CFishingBaitTradeLayer.h"
#include "Game/Fishing/Panels/CFishingHookSelectLayer.h"
#include "Game/Fishing/Panels/CFishingRodSelectLayer.h"
#include "Game/Fishing/Scene/CFishingCatchFishLayer.h"
#include "Game/Fishing/Scene/CFishingLayer.h"
#include "Game/Fishing/Scene/CFishingScene.h"
#include "Game/Fishing/Scene/FishingSceneTags.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Objects/Building/FishingWharf.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/LightSpot.h"
#include "Game/UI/Panel/SlideWindow.h"

#include <algorithm>
#include <cmath>
#include <iterator>

using engine::Node;
using engine::Point;
using engine::Size;
using Zentik::localized;

namespace
{
constexpr float buttonRadius = 40;
constexpr float shortPause = 0.3f;
// Steps below this go to teachGear, the others to teachCatch.
constexpr int firstStepAtSea = 30;
// Up to here each update clears the tip and the light first. Later steps clear them on their own,
// so that the last explanation can stay up during the pause of step 48.
constexpr int lastStepWithoutCatch = 45;
constexpr const char* teacher = "quest_head_mom.png";

CFishingCatchFishLayer* findCatchLayer()
{
    // Null if the scene, the sea or the layer is missing. The waits, teachCatch and the touch
    // handler all take a non-null result to mean that a fish is being caught.
    const CFishingScene* const scene = CFishingScene::getInstance();
    const CFishingLayer* const sea = scene ? scene->getFishingLayer() : nullptr;
    return sea ? dynamic_cast<CFishingCatchFishLayer*>(sea->childByTag(FishingSceneTagCatchLayer)) : nullptr;
}

CFishingRodSelectLayer* findRods()
{
    CFishingScene* const scene = CFishingScene::getInstance();
    return scene ? scene->getRodSelectLayer() : nullptr;
}

CFishingHookSelectLayer* findHooks()
{
    CFishingScene* const scene = CFishingScene::getInstance();
    return scene ? scene->getHookSelectLayer() : nullptr;
}

CFishingBaitTradeLayer* findTrade()
{
    CFishingScene* const scene = CFishingScene::getInstance();
    return scene ? scene->getBaitTradeLayer() : nullptr;
}

/// The gear is in use now.
bool isGone(const Node* button)
{
    // A missing button counts as gone too, so a wait for it cannot hang on a panel that has
    // dropped it.
    return !button || !button->isVisible();
}
}

/// The hole covers the screen: nothing is dark, and every touch passes.
void CTaskGuideLayer::disableLightLayer()
{
    // The radius is a full window width around the middle. In a window of 1000 by 600 the corners
    // are about 583 away, well inside 1000. The division undoes the screen scaling, because
    // lightUp takes unscaled units.
    const Size& window = engine::Director::instance()->getWindowSize();
    lightUp({window.width / 2, window.height / 2}, window.width / getApp()->getGraphicsContext()->adjustedScale(1));
}

/// Only touches in the light reach the game.
void CTaskGuideLayer::lightButton(Node* button, float radius)
{
    // With no button nothing is lit, and the light stays as the update left it. In the gear steps
    // that is the open one of disableLightLayer, so the player can still act.
    if (button)
        lightUp(middleOf(*button), radius, true);
}

void CTaskGuideLayer::hideLight()
{
    // The spot may not have been made yet when a lesson ends early.
    if (m_pLightSpot)
        m_pLightSpot->setVisible(false);
}

// The first cast

void CTaskGuideLayer::updateFishingFeatureGuide()
{
    // Has to come first: teachGear and teachCatch use the scene without a test of their own.
    if (!CFishingScene::getInstance())
        return endFishingGuide();
    if (m_nStep <= lastStepWithoutCatch)
    {
        removeTip();
        disableLightLayer();
    }
    // What opens or closes in these pauses would hide what is lit next. And with a net in hand, the lesson's fish never
    // comes.
    constexpr int pauses[] = {0, 6, 20, 24, firstStepAtSea};
    // Looks at the step before it is raised. The step after a pause is not in the list, so its
    // update takes the lock off again: 6 locks, 8 unlocks.
    if (m_pLightSpot)
        m_pLightSpot->setLockAllTouch(std::ranges::find(pauses, m_nStep) != std::end(pauses));
    if (m_nStep % 2 != 0)
        return;
    // The counter is odd before the work begins, and the methods get the even number that they act
    // on.
    const int step = m_nStep++;
    if (step < firstStepAtSea)
        teachGear(step);
    else
        teachCatch(step);
}

void CTaskGuideLayer::teachGear(int step)
{
    constexpr float cellRadius = 60;
    // The three panels are null while closed, which is normal for most steps. The cases test the
    // one they use.
    CFishingScene& scene = *CFishingScene::getInstance();
    CFishingRodSelectLayer* const rods = findRods();
    CFishingHookSelectLayer* const hooks = findHooks();
    CFishingBaitTradeLayer* const trade = findTrade();
    switch (step)
    {
    case 0:
        return delayTime(0.7f);
    case 2:
        return showHintGuideLayer(localized("Fishing_intro_1_1"), localized("Fishing_intro_confirm_1"));
    case 4:
        GlobalData::instance()->setIsLightOn(true);
        // The pattern of this lesson: light one control, then wait for the effect of pressing it,
        // not for the tap itself.
        lightUp(scene.getRodBtnPos(), buttonRadius, true);
        showTip(localized("Fishing_intro_2_1"));
        return scheduleForSelectRodPanelOpen();
    case 6:
    case 20:
        return delayTime(shortPause);
    case 8:
        lightButton(rods ? rods->getGuideSelectBtn(0) : nullptr, buttonRadius);
        return scheduleForFishingRodSelected();
    // The first button is gone once the rod is selected. Now the second one is lit, and the wait
    // lasts until the whole panel has closed.
    case 10:
        lightButton(rods ? rods->getGuideSelectBtn(1) : nullptr, buttonRadius);
        return scheduleForSelectRodPanelClosed();
    case 12:
        lightUp(scene.getHookBtnPos(), buttonRadius, true);
        showTip(localized("Fishing_intro_3_1"));
        return scheduleForSelectHookPanelOpen();
    case 14:
        lightButton(hooks ? hooks->getGuideSelectBtn(0) : nullptr, buttonRadius);
        return scheduleForFishingHookSelected();
    case 16:
        lightButton(hooks ? hooks->getGuideSelectBtn(1) : nullptr, buttonRadius);
        return scheduleForSelectHookPanelClosed();
    case 18:
        lightUp(scene.getBaitBarrelPos(), buttonRadius, true);
        showTip(localized("Fishing_intro_4_1"));
        return scheduleForBaitTradeLayerOpen();
    case 22:
        // The light is centred on the cell's origin and not on its middle, as lightButton would
        // do, and it is wider than for a button.
        if (const Node* const cell = trade ? trade->getGuideTradeCell() : nullptr)
            lightUp(cell->convertToWorldSpace({}), cellRadius, true);
        return scheduleForOpenBaitSelectTradeLayer();
    case 24:
        // The choice grows to its full size first.
        return delayTime(0.5f);
    // The OK button exists only while a bait is being chosen; its presence ended the wait of step
    // 22, and its absence ends this one.
    case 26:
        lightButton(trade ? trade->getGuideOkButton() : nullptr, buttonRadius);
        return scheduleForCloseBaitSelectTradeLayer();
    case 28:
        lightButton(trade ? trade->getGuideCloseButton() : nullptr, buttonRadius);
        return scheduleForBaitTradeLayerClosed();
    default:
        return;
    }
}

void CTaskGuideLayer::teachCatch(int step)
{
    constexpr float seaRadius = 55;
    constexpr int firstStepWithFish = 38;
    constexpr int lastStepWithFish = 48;
    CFishingScene& scene = *CFishingScene::getInstance();
    // Null is fine before the fish bites and after it is taken in. Steps 38 to 48 use the layer
    // directly, so a new case that needs it must lie in this range or make its own test.
    CFishingCatchFishLayer* const game = findCatchLayer();
    if (!game && step >= firstStepWithFish && step <= lastStepWithFish)
        return endFishingGuide();
    const auto explain = [this](const Point& place, const char* text, bool toBottom = true)
    {
        constexpr float fishRadius = 50;
        removeTip();
        lightUp(place, fishRadius, true);
        showTip(localized(text), false, toBottom);
    };
    switch (step)
    {
    case 30:
        return delayTime(shortPause);
    case 32:
        return showHintGuideLayer(localized("Fishing_intro_5_1"), localized("Fishing_intro_confirm_2"));
    case 34:
        // Right of the middle: in a scene of 1000 by 600 the light falls on 700, 300.
        lightUp(scene.convertToWorldSpace({0.7f * scene.getContentSize().width, 0.5f * scene.getContentSize().height}),
                seaRadius, true);
        showTip(localized("Fishing_intro_6_1"));
        return scheduleForEnterCatchingFish();
    case 36:
        // The sea comes nearer first.
        return delayTime(1.5f);
    // No wait is started from here to step 46. touchFishingGuide moves these steps on when the lit
    // spot is tapped.
    case 38:
        return explain(game->getFishPos(), "Fishing_intro_6_2", false);
    case 40:
        // The state is set before the position is read, so the light goes to where things are in
        // the new state.
        game->updateFishJumpStatusForGuide(0);
        return explain(game->getFishPos(), "Fishing_intro_8_1");
    case 42:
        game->updateFishJumpStatusForGuide(1);
        return explain(game->getSliderPos(), "Fishing_intro_8_3");
    case 44:
        game->updateFishJumpStatusForGuide(2);
        return explain(game->getSliderPos(), "Fishing_intro_8_4");
    case 46:
        game->updateFishJumpStatusForGuide(3);
        return explain(game->getSliderPos(), "Fishing_intro_8_5");
    case 48:
        game->updateFishJumpStatusForGuide(4);
        return delayTime(0.5f);
    case 50:
        // The next tap, anywhere, takes the fish in.
        removeTip();
        disableLightLayer();
        return scheduleForExitCatchingFish();
    case 52:
        return showHintGuideLayer(localized("Fishing_intro_8_7"), localized("Fishing_intro_confirm_4"));
    case 54:
        // Written only here, at the end of the lesson. The early exits through endFishingGuide
        // leave the stored step as it was.
        ServerStoredData::instance()->setIntegerForKey("Fish_Guide_Step", 20);
        endFishingGuide();
        return scene.showFishingAchievementLayer(false);
    default:
        return;
    }
}

/// From now on casts cost what they cost.
void CTaskGuideLayer::endFishingGuide()
{
    hideLight();
    dismiss();
}

/// Only taps on what is explained go on; all others are the game's.
void CTaskGuideLayer::touchFishingGuide(const Point& way)
{
    constexpr int firstStep = 39;
    constexpr int lastStep = 47;
    // The touch comes as its offset from the light, and the area is a square, not a circle: with a
    // radius of 50 an offset of 45, 45 counts, though it is about 64 away.
    const bool isInLight = std::abs(way.x) <= m_litRadius && std::abs(way.y) <= m_litRadius;
    // The odd numbers 39 to 47 are the waits after steps 38 to 46. The catch layer must still be
    // there, as the next step works on it.
    if (m_nStep >= firstStep && m_nStep <= lastStep && isInLight && findCatchLayer())
        updateToNextStep();
}

// The first net

void CTaskGuideLayer::updateNetFishingFeatureGuide()
{
    constexpr float bothButtonsRadius = 80;
    constexpr int lastStep = 8;
    if (!CFishingScene::getInstance())
        return endFishingGuide();
    CFishingScene& scene = *CFishingScene::getInstance();
    removeTip();
    disableLightLayer();
    // Stands before the test for odd steps, so any update after step 8 stores the mark and ends
    // the lesson.
    if (m_nStep > lastStep)
    {
        ServerStoredData::instance()->setBoolForKey("NET_Fish_Guide_Step", true);
        return endFishingGuide();
    }
    if (m_nStep % 2 != 0)
        return;
    const float height = engine::Director::instance()->getWindowSize().height;
    GlobalData::instance()->setIsLightOn(true);
    switch (m_nStep++)
    {
    case 0:
        return delayTime(0.7f);
    case 2:
        lightUp(scene.getModeSelectIconPos(), buttonRadius, true);
        showTip2(localized("marine_guide4"), teacher, false, 0.4f * height);
        return scheduleForSelectNetMode();
    case 4:
        // One circle around the point between the two buttons: 100, 50 and 180, 50 give 140, 50.
        lightUp((scene.getRodBtnPos() + scene.getHookBtnPos()) / 2, bothButtonsRadius);
        return showTip2(localized("marine_guide5"), teacher, false, 0.6f * height);
    case 6:
        lightUp(scene.getNetPeriodIconPos(), buttonRadius);
        return showTip2(localized("marine_guide6"), teacher, false, 0.6f * height);
    default:
        return delayTime(shortPause);
    }
}

void CTaskGuideLayer::touchNetFishingGuide()
{
    // The waits after steps 4 and 6, which only explain something. Here a tap anywhere leads on,
    // while step 2 waits until the net is chosen.
    if (m_nStep == 5 || m_nStep == 7)
        updateToNextStep();
}

// Tasks

void CTaskGuideLayer::showFishingGuide()
{
    showSlides("Guide_Fishing.ccbi", {"", "", "", "", "", ""});
    dismiss();
}

void CTaskGuideLayer::updateTaskGoFishing()
{
    dismiss(); // first: at the sea the fishing tutorial may begin
    FishingWharf::tryEnterFishing(0);
}

// What the tutorials wait for

void CTaskGuideLayer::scheduleForSelectRodPanelOpen()
{
    // The conditions here capture nothing and look the panel up at each check, so no pointer
    // outlives a panel that closes.
    scheduleWait([] { return findRods() != nullptr; });
}

void CTaskGuideLayer::scheduleForSelectHookPanelOpen()
{
    scheduleWait([] { return findHooks() != nullptr; });
}

void CTaskGuideLayer::scheduleForFishingRodSelected()
{
    // A closed panel ends the wait too. Step 10 then finds no button to light, and its own
    // condition is already true.
    scheduleWait([] { return !findRods() || isGone(findRods()->getGuideSelectBtn(0)); });
}

void CTaskGuideLayer::scheduleForFishingHookSelected()
{
    scheduleWait([] { return !findHooks() || isGone(findHooks()->getGuideSelectBtn(0)); });
}

void CTaskGuideLayer::scheduleForSelectRodPanelClosed()
{
    scheduleWait([] { return !findRods(); });
}

void CTaskGuideLayer::scheduleForSelectHookPanelClosed()
{
    scheduleWait([] { return !findHooks(); });
}

void CTaskGuideLayer::scheduleForBaitTradeLayerOpen()
{
    scheduleWait([] { return findTrade() != nullptr; });
}

void CTaskGuideLayer::scheduleForBaitTradeLayerClosed()
{
    scheduleWait([] { return !findTrade(); });
}

void CTaskGuideLayer::scheduleForOpenBaitSelectTradeLayer()
{
    scheduleWait([] { return findTrade() && findTrade()->getGuideOkButton(); });
}

void CTaskGuideLayer::scheduleForCloseBaitSelectTradeLayer()
{
    scheduleWait([] { return findTrade() && !findTrade()->getGuideOkButton(); });
}

void CTaskGuideLayer::scheduleForEnterCatchingFish()
{
    scheduleWait([] { return findCatchLayer() != nullptr; });
}

void CTaskGuideLayer::scheduleForExitCatchingFish()
{
    // Also true when the whole scene is gone; the next update notices that and ends the lesson.
    scheduleWait([] { return !findCatchLayer(); });
}

void CTaskGuideLayer::scheduleForSelectNetMode()
{
    // The scene is tested first, so the controller is asked only while the fishing scene exists.
    scheduleWait([]
                 { return CFishingScene::getInstance() && controllers()->getFishingController()->isNetFishState(); });
}
