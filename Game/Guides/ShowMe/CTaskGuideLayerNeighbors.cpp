/*
 * Leads the player to the neighbours' list, to plots that can be helped on a neighbour's farm,
 * back home, and to the drift bottle. Most of these guides act on even values of m_nStep and wait
 * on odd ones, while updateNeighborButton goes by m_ePhase. A visit sets a flag for the guide that
 * follows on the other farm, and two more flags are raised before a list opens. The way home is
 * shown both after helping and by a guide of its own, through pointAtWayHome.
 */
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/CMenuLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Players/Neighbours/Adding/AddNeighborLayer.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/UI/Fx/LightSpot.h"

#include <set>

using engine::Point;

namespace
{
constexpr float buttonRadius = 25;
constexpr float untilPanelRests = 0.5f;
constexpr int helpingStory = 110011;

/// The next plot that grows and hasn't been shown yet, by its number on the farm.
Seed* findPlotToHelp(const std::set<int>& shown)
{
    constexpr int emptySoil = 1;
    const engine::Array* const objects = CGameMapHelper::getMapObjs();
    // The order of the map's objects decides which plot is next. A null list ends the loop before
    // it starts. A plot at 100 percent is passed over, one at 99 is taken.
    for (int i = 0; objects && i < objects->count(); ++i)
        if (auto* const plot = dynamic_cast<Seed*>(objects->objectAtIndex(i));
            plot && plot->getId() != emptySoil && plot->remainingProcessingTimeInPercentage() <= 99 &&
            !shown.contains(plot->getObjectId()))
            return plot;
    return nullptr;
}

Point middleOfWindow()
{
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    return {window.width / 2, window.height / 2};
}
}

// To the list of neighbours

void CTaskGuideLayer::updateNeighborButton()
{
    // The pause in the second phase lets the opened menu come to rest before the position of its
    // button is read.
    if (m_ePhase == TaskGuideStepMenu)
        focusMenu();
    else if (m_ePhase == TaskGuideStepMenuOpen)
        scheduleOnce({this, &CTaskGuideLayer::pointAtNeighborTile}, untilPanelRests);
}

// Takes a float only to fit the scheduled callback. updateVisitVavuzu calls showArrowToNeighborBtn
// directly, as its step 2 has already waited.
void CTaskGuideLayer::pointAtNeighborTile(float)
{
    showArrowToNeighborBtn();
}

void CTaskGuideLayer::showArrowToNeighborBtn()
{
    constexpr float radius = 60;
    if (auto* const menu = dynamic_cast<CMenuLayer*>(findPanel("CMenuLayer")))
        pointAt(menu->getNeighborButtonPos(), radius);
    else
        dismiss();
}

/// To the farm of the friend whom everybody has. The next guide begins there.
void CTaskGuideLayer::updateVisitVavuzu()
{
    // Set on each call, odd steps included, so the next guide is asked for even if this one ends
    // early.
    if (m_eGuide == TaskGuideVisitVavuzu)
        m_bNeedShowFertilizeNeighbourGuide = true;
    else
        m_bNeedShowGoBackHomeGuide = true;
    if (m_nStep % 2 != 0)
        return;
    // The step is raised as it is read: a case runs with the odd number already stored, and
    // updates during its wait return above. Steps 0, 2, 4 and 6 have work to do, and 8 ends the
    // guide.
    switch (m_nStep++)
    {
    case 0:
        m_ptArrowStart = middleOfWindow();
        showArrowToHUDBtn(HUDTag::menu);
        return scheduleForMenuLayerOpen();
    case 2:
        hideArrow();
        return delayTime(untilPanelRests);
    case 4:
        m_bNeedNeighborCellShowGuide = true; // the list asks when it opens
        showArrowToNeighborBtn();
        return scheduleForNeighbourLayerOpen();
    case 6:
        hideArrow();
        return scheduleForNeighbourLayerClose();
    default:
        dismiss();
    }
}

// On the neighbour's farm

void CTaskGuideLayer::updateGuideNeighborAddFertilizer()
{
    constexpr int helpADay = 5;
    const NeighborData* const neighbor = CNeighborList::sharedNeighborList()->neighbor();
    // A missing neighbour record doesn't end the guide here. Being off a neighbour's farm does,
    // and so does a count of exactly 5.
    if (!GlobalData::instance()->isNeighbor() || (neighbor && neighbor->getFertilizersCount() == helpADay))
        return dismiss();
    if (CTaskService::instance()->isTaskFinished(helpingStory))
        leadHomeAfterHelp();
    else
        showPlotToHelp();
}

void CTaskGuideLayer::showPlotToHelp()
{
    constexpr int subTasksOfHelp = 2;
    constexpr float radius = 30;
    // Being static, the set outlives the layer, so it has to be emptied at step 0 or plots from an
    // earlier visit would be skipped.
    static std::set<int> shown; // none is shown twice at a visit
    if (m_nStep == 0)
        shown.clear();
    int count = 0;
    // The decision rests on the returned number; count is passed because the call takes it and
    // isn't read afterwards.
    Seed* const plot = CTaskService::instance()->getFinishedSubTaskNum(helpingStory, count) < subTasksOfHelp
                           ? findPlotToHelp(shown)
                           : nullptr;
    if (!plot)
        return dismiss();
    // The steps repeat in fours: 0 moves the camera to a plot and 2 lights it up, then 4 and 6 do
    // the same for the next plot.
    switch (m_nStep % 4)
    {
    case 0:
        ++m_nStep;
        GlobalData::instance()->setIsLightOn(true);
        hideArrow();
        hideLight();
        return sceneMoveToNode(plot, 0.5f, 0.5f, 1, 0.9f * GameScene::sharedInstance()->getPanZoomLayer()->maxScale(),
                               {this, &CTaskGuideLayer::sceneMoveCallback});
    case 2:
    {
        ++m_nStep;
        const Point place = plot->convertToWorldSpaceAR({});
        lightUp(place, radius);
        showArrow(place, true, false);
        plot->setGuideTarget(true);
        // Entered only at step 2, so the searches at steps 0 and 2 skip the same plots and the
        // arrow lands where the camera went, as long as the plots themselves haven't changed.
        shown.insert(plot->getObjectId());
        m_nStartMs = QMUtils::getMilliCount();
        return scheduleForEndOfHelp();
    }
    default:
        return;
    }
}

/// The last help may be for a plant that the hand doesn't point at.
void CTaskGuideLayer::scheduleForEndOfHelp()
{
    scheduleWait([] { return CTaskService::instance()->isTaskFinished(helpingStory); });
}

/// The first call waits until the reward was taken, the second shows the way, the third is the player on it.
void CTaskGuideLayer::leadHomeAfterHelp()
{
    // Lies far above the steps of showPlotToHelp, so the two sequences don't mix. Step 3, for
    // example, jumps to 999 and drops its wait; at 1000 the arrow appears. Step 0, 999 itself and
    // anything above 1000 go on to the dismissal, as does 1000 without the button.
    constexpr int waitsForReward = 999;
    hideLight();
    // Who has nothing to do here any more isn't held.
    if (m_nStep > 0 && m_nStep < waitsForReward)
    {
        unscheduleWait();
        m_nStep = waitsForReward;
        return hideArrow();
    }
    if (m_nStep == waitsForReward + 1 && pointAtWayHome())
        return;
    m_bNeedShowFertilizeNeighbourGuide = false;
    dismiss();
}

/// False without the button.
bool CTaskGuideLayer::pointAtWayHome()
{
    HUDLayer* const hud = hudOnScreen();
    if (!hud || !hud->childByTag(HUDTag::backHomeMenu))
        return false;
    showArrow(hud->getBackHomeBtnPosition(), true, true);
    return true;
}

void CTaskGuideLayer::updateGoBackHome()
{
    if (!GlobalData::instance()->isNeighbor())
        return dismiss();
    if (m_nStep == 0)
    {
        // The request that a visit left behind is withdrawn as soon as this guide starts, and the
        // arrow comes after a pause of two seconds.
        ++m_nStep;
        m_bNeedShowGoBackHomeGuide = false;
        return delayTime(2);
    }
    m_ptArrowStart = middleOfWindow();
    pointAtWayHome();
}

// The drift bottle

void CTaskGuideLayer::updateShowDriftBottle()
{
    if (m_nStep % 2 != 0)
        return;
    switch (m_nStep++)
    {
    case 0:
        showArrowToHUDBtn(HUDTag::menu);
        return scheduleForMenuLayerOpen();
    case 2:
        m_bNeedAddNeighborShowGuide = true; // the list asks when it opens
        hideArrow();
        // The hand and the wait for the list are set going together, so the hand turns up half a
        // second into that wait.
        scheduleOnce({this, &CTaskGuideLayer::pointAtNeighborTile}, untilPanelRests);
        return scheduleForNeighbourLayerOpen();
    case 4:
        hideArrow();
        return scheduleForAddNeighbourLayerOpen();
    default:
        // The flag has been up since step 2 and is taken down once the panel for adding neighbours
        // has been waited for.
        m_bNeedAddNeighborShowGuide = false;
        scheduleOnce({this, &CTaskGuideLayer::pointAtDriftBottle}, untilPanelRests);
    }
}

void CTaskGuideLayer::pointAtDriftBottle(float)
{
    showArrowToDriftBottle();
}

/// Ends where the panel has no bottle.
void CTaskGuideLayer::showArrowToDriftBottle()
{
    const auto* const panel = dynamic_cast<AddNeighborLayer*>(findPanel("AddNeighborLayer"));
    // The origin stands for no bottle. A missing panel gives it, and a panel that answers with
    // exactly 0, 0 is treated the same way.
    const Point place = panel ? panel->getDriftBottlePos() : Point();
    if (place == Point())
        dismiss();
    else
        pointAt(place, buttonRadius);
}
