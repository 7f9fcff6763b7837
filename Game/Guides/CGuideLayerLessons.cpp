/*
 * Leads the player through four lessons: ripe corn, a hungry animal, a machine to buy and run, and
 * a field to sow, fertilize and harvest. Each update method first checks whether the story is
 * done, then lets a teach method act on m_nInnerStep. Even inner steps point at something and
 * start a wait for a condition, and the odd numbers between them belong to the waiting. Progress
 * is read from CTaskService on each call, so a player who is ahead of the hand skips the hints
 * that are left. goToNextSubStep and finishLesson clear the pointers before anything new begins.
 */
#include "Game/Guides/CGuideLayer.h"

#include "Framework/UI/CLayerManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Tracking/CTrackingService.h"

#include <string>

namespace
{
constexpr int machineLesson = 2;

// Indexed by m_nCurrentStep. The zeros belong to the two field lessons, which don't use
// getLessonObject here.
constexpr int lessonItems[] = {0, 5, 10, 0}; ///< the cow and the bakery

constexpr int plot = 1;
constexpr int corn = 4;
constexpr int complete = 100; ///< percent
constexpr float secondsToSeeTheTool = 0.3f;
// teachSlide acts at 20, 22 and 24 when it starts here, which stays below the sowing steps from 30
// on. fertilizePlots and growNewCorn tell the phases apart by these ranges.
constexpr int firstStepOfNewCorn = 20;
constexpr int firstStepOfNewSeeds = 30;

enum class Slide
{
    Harvest,
    Plant,
    Fertilize
};

/// The only one that the lesson teaches.
void allowOnly(Slide slide)
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    // Everything is enabled first because the calls below only disable. Going from Plant to
    // Harvest would otherwise leave harvesting switched off.
    map->enableAllSlideAction();
    if (slide != Slide::Harvest)
        map->disableHarvest();
    if (slide != Slide::Plant)
        map->disablePlant();
    if (slide != Slide::Fertilize)
        map->disableFertilize();
}
}

// What the lessons wait for

bool CGuideLayer::isShowMePressed()
{
    constexpr int pressed = 29;
    CGuideService* const guide = CGuideService::instance();
    if (guide->getGuideFlagsForLua() != pressed)
    {
        // The icon may still be on its way to its place.
        if (m_ptArrowTarget != CTaskGuideLayer::getTaskIconPosition())
            pointAtTasks();
        return false;
    }
    // The press is used up here, or the next askForShowMe would be answered at once by the old
    // one.
    guide->setGuideFlags(0);
    return true;
}

bool CGuideLayer::hasSlideStarted()
{
    const GameMap* const map = mapOnScreen();
    return map && map->isInSlideStatus();
}

bool CGuideLayer::isStoryDone()
{
    return CTaskService::instance()->isTaskFinished(CGuideService::lessonStories[m_nCurrentStep]);
}

bool CGuideLayer::hasDone(int tasks)
{
    // Tasks count in list order: with 0 and 1 complete and 2 open the result is 2, so hasDone(2)
    // holds and hasDone(3) doesn't. If task 0 is open, a finished task 1 doesn't help. A story
    // that isn't found gives 0, so nothing counts as done.
    const StoryData* const story = CTaskService::instance()->getStory(CGuideService::lessonStories[m_nCurrentStep]);
    const int unfinished = story ? CGuideService::findUnfinishedTask(*story) : 0;
    return unfinished < 0 || unfinished >= tasks;
}

bool CGuideLayer::areTwoTasksDone()
{
    return hasDone(2);
}

bool CGuideLayer::isOneTaskDone()
{
    return hasDone(1);
}

bool CGuideLayer::isPlanting()
{
    const GameMap* const map = mapOnScreen();
    return map && map->getState() == GameMapState_seed;
}

/// Until it is, the hand shows how to be quicker. Then it doesn't ask for more, even if the next one is being made.
bool CGuideLayer::isProductReady()
{
    AreaBase* const object = getLessonObject();
    HUDLayer* const hud = hudOnScreen();
    if (!object || !hud)
        return false;
    // isStoryDone also ends the wait when the product was collected before this check could see
    // it.
    if (object->isCanCollect() || isStoryDone())
    {
        hud->removeStatusUI();
        removeArrow();
        return true;
    }
    // Despite the method's name, 100 means finished here. The panel has to be open before
    // pointAtSpeedUpButton looks for its button, and the tag check keeps it from being opened
    // again on each call.
    if (object->remainingProcessingTimeInPercentage() < complete && !hud->childByTag(HUDTag::statusUI))
    {
        object->showStatusUI(false);
        pointAtSpeedUpButton();
    }
    return false;
}

/// Who hesitates for long finds the shop open.
bool CGuideLayer::hasPlacingStarted()
{
    constexpr int patience = 8000; ///< milliseconds
    // Zero switches the timer off. Once the shop has been seen open, the hint stays away until
    // teachBuilding starts the timer again.
    if (GameScene::sharedInstance()->hasLayer("ShopLayer"))
        m_nShopHintStart = 0;
    // Inner step 1 is the wait that teachBuilding begins in its case 0.
    const bool isAtShopButton = m_nCurrentStep == machineLesson && m_nSubStep == 0 && m_nInnerStep == 1;
    if (isAtShopButton && m_nShopHintStart && QMUtils::getMilliSpan(m_nShopHintStart) >= patience)
    {
        CGuideService::instance()->showShopLayer();
        m_nShopHintStart = 0;
    }
    const GameMap* const map = mapOnScreen();
    if (!map || map->getState() == GameMapState_normal)
        return false;
    removeArrow();
    return true;
}

bool CGuideLayer::isObjectPlaced()
{
    return getLessonObject();
}

AreaBase* CGuideLayer::getLessonObject()
{
    GameMap* const map = mapOnScreen();
    // Index 0 asks for the first object of the item, so one is enough for isObjectPlaced. Null
    // means that there is no such object or no map.
    return map ? map->getSpecifiedIndexObjects(0, lessonItems[m_nCurrentStep]) : nullptr;
}

// How a step ends

CGuideLayer::Outcome CGuideLayer::goToNextSubStep()
{
    stopShowing();
    ++m_nSubStep;
    return Outcome::GoesOn;
}

CGuideLayer::Outcome CGuideLayer::finishLesson()
{
    CGuideService::instance()->enablePostActions();
    stopShowing();
    return Outcome::Done;
}

void CGuideLayer::stopShowing()
{
    // A slide left over from the old step could otherwise satisfy hasSlideStarted at once in the
    // next one.
    if (GameMap* const map = mapOnScreen())
        map->closeSlideAction(false);
    stopDemoAnimation();
    removeArrow();
    unscheduleWait();
    // The next sub-step starts with its own case 0. fertilizePlots overrides this with 2 after its
    // detour.
    m_nInnerStep = 0;
}

void CGuideLayer::track()
{
    // Static, so the numbers run on through all lessons. In sub-step 1 the seventh message ends
    // with " ,step:1 ,msgIndex:6".
    static int messageCount = 0;
    const std::string message = "Tutorial " + std::to_string(CGuideService::lessonStories[m_nCurrentStep]) +
                                " ,step:" + std::to_string(m_nSubStep) + " ,msgIndex:" + std::to_string(messageCount++);
    getApp()->getTrackingService()->fire(message.c_str(), 1);
}

// Ripe corn

CGuideLayer::Outcome CGuideLayer::updateHarvestLesson()
{
    if (isStoryDone())
        return finishLesson();
    allowOnly(Slide::Harvest);
    return teachSlide(0, corn, true, &CGuideLayer::showHarvestDemo, &CGuideLayer::isStoryDone);
}

/// Three steps from the given one on: a hand at the first plot, a moment to see the tool, and how to slide over all
/// plots. Who lets go of the tool begins again.
CGuideLayer::Outcome CGuideLayer::teachSlide(int firstStep, int itemId, bool ready, Demo demo, Condition done)
{
    // Counting from firstStep lets several phases share the cases: with firstStep 20 and
    // m_nInnerStep 24, step is 4 and the demo starts.
    const int step = m_nInnerStep - firstStep;
    // Before step 2 the tool isn't expected to be open. Going back to firstStep, not to 0, keeps
    // the player in the same phase.
    if (step >= 2 && !hasSlideStarted())
    {
        stopDemoAnimation();
        m_nInnerStep = firstStep;
        return Outcome::GoesOn;
    }
    switch (step)
    {
    case 0:
        track();
        // Has to come before getSeedPos, which finds the plot through this search.
        setFindAreaId(itemId, ready);
        showArrow(getSeedPos(true), true, true);
        return scheduleWait(&CGuideLayer::hasSlideStarted);
    case 2:
        track();
        return waitWhile(secondsToSeeTheTool);
    case 4:
        track();
        removeArrow();
        (this->*demo)();
        return scheduleWait(done, &CGuideLayer::hasSlideStarted);
    default:
        return Outcome::Waits;
    }
}

// A hungry cow

CGuideLayer::Outcome CGuideLayer::updateAnimalLesson()
{
    if (isStoryDone())
        return finishLesson();
    if (m_nSubStep > 0)
        return teachCollecting();
    return hasDone(1) ? goToNextSubStep() : teachFeeding(&CGuideLayer::isOneTaskDone);
}

CGuideLayer::Outcome CGuideLayer::teachFeeding(Condition done)
{
    // Nothing follows step 0 here: the calling update method leaves the sub-step when hasDone
    // tells it to.
    if (m_nInnerStep != 0)
        return Outcome::Waits;
    track();
    pointAtInput();
    return scheduleWait(done);
}

/// It takes its time, or a tap on a button. Then the product is there.
CGuideLayer::Outcome CGuideLayer::teachCollecting()
{
    switch (m_nInnerStep)
    {
    case 0:
        track();
        return scheduleWait(&CGuideLayer::isProductReady);
    case 2:
        track();
        pointAtOutput();
        return scheduleWait(&CGuideLayer::isStoryDone);
    default:
        return Outcome::Waits;
    }
}

// A bakery is bought, filled and emptied

CGuideLayer::Outcome CGuideLayer::updateMachineLesson()
{
    if (isStoryDone())
        return finishLesson();
    // Sub-steps 0 and 1 end with one and two finished tasks. Collecting ends with the whole story,
    // so it is handled before that count.
    if (m_nSubStep == 2)
        return teachCollecting();
    if (hasDone(m_nSubStep + 1))
        return goToNextSubStep();
    return m_nSubStep == 0 ? teachBuilding() : teachFeeding(&CGuideLayer::areTwoTasksDone);
}

CGuideLayer::Outcome CGuideLayer::teachBuilding()
{
    switch (m_nInnerStep)
    {
    case 0:
        track();
        pointAtShopButton();
        m_nShopHintStart = QMUtils::getMilliCount();
        return scheduleWait(&CGuideLayer::hasPlacingStarted);
    case 2:
        track();
        pointAtTickButton();
        return scheduleWait(&CGuideLayer::isObjectPlaced);
    case 4:
        // Reached once the object stands on the map, even if its task isn't counted yet.
        return goToNextSubStep();
    default:
        return Outcome::Waits;
    }
}

// The player's own field

CGuideLayer::Outcome CGuideLayer::updatePlantLesson()
{
    if (isStoryDone())
        return finishLesson();
    switch (m_nSubStep)
    {
    case 0:
        return sowSeeds();
    case 1:
        return fertilizePlots();
    case 2:
        return harvestPlots();
    default:
        return Outcome::Waits;
    }
}

CGuideLayer::Outcome CGuideLayer::sowSeeds()
{
    allowOnly(Slide::Plant);
    if (hasDone(1))
        return goToNextSubStep();
    // Steps 0 and 1 belong to askForShowMe. Since sowing counts from 2, a restart in teachSowing
    // doesn't send the player back to the task list.
    if (m_nInnerStep >= 2)
        return teachSowing(2, &CGuideLayer::isOneTaskDone);
    if (m_nInnerStep == 0)
        return askForShowMe();
    return Outcome::Waits;
}

/// The player opens the list of tasks, and there asks to be shown.
CGuideLayer::Outcome CGuideLayer::askForShowMe()
{
    track();
    showTasks();
    return scheduleWait(&CGuideLayer::isShowMePressed);
}

/// Two steps from the given one on: the shop, and how to slide over the plots.
CGuideLayer::Outcome CGuideLayer::teachSowing(int firstStep, Condition done)
{
    const int step = m_nInnerStep - firstStep;
    if (step >= 2 && !isPlanting())
    {
        stopDemoAnimation();
        m_nInnerStep = firstStep;
        return Outcome::GoesOn;
    }
    switch (step)
    {
    case 0:
        track();
        pointAtShopButton();
        return scheduleWait(&CGuideLayer::isPlanting);
    case 2:
        track();
        removeArrow();
        setFindAreaId(plot, false);
        showPlantDemo();
        return scheduleWait(done, &CGuideLayer::isPlanting);
    default:
        return Outcome::Waits;
    }
}

CGuideLayer::Outcome CGuideLayer::fertilizePlots()
{
    allowOnly(Slide::Fertilize);
    if (hasDone(2))
        return goToNextSubStep();
    // The first sown plot already makes isCornGrowing true. From step 30 on isFieldSown must hold
    // as well, or fertilizing would resume with three of four plots still empty.
    if (!isCornGrowing() || (m_nInnerStep >= firstStepOfNewSeeds && !isFieldSown()))
        return growNewCorn();
    if (m_nInnerStep >= firstStepOfNewCorn)
    {
        // The detour is over: its hand is cleared, and step 2 starts fertilizing without asking
        // for the task list.
        stopShowing();
        m_nInnerStep = 2;
    }
    if (m_nInnerStep >= 2)
        return teachSlide(2, corn, false, &CGuideLayer::showFertilizeDemo, &CGuideLayer::areTwoTasksDone);
    return m_nInnerStep == 0 ? askForShowMe() : Outcome::Waits;
}

/// The player has taken so long that the corn is ripe: it is harvested, and sown again.
CGuideLayer::Outcome CGuideLayer::growNewCorn()
{
    const bool isRipe = !isNoCornRipe();
    const int firstStep = isRipe ? firstStepOfNewCorn : firstStepOfNewSeeds;
    allowOnly(isRipe ? Slide::Harvest : Slide::Plant);
    // A phase is entered only from outside, or each call would restart it. With ripe corn, step 3
    // becomes 20, 22 stays, and 32 goes back to 20; with none ripe, 24 becomes 30.
    if (m_nInnerStep < firstStep || (isRipe && m_nInnerStep >= firstStepOfNewSeeds))
        m_nInnerStep = firstStep;
    if (isRipe)
        return teachSlide(firstStep, corn, true, &CGuideLayer::showHarvestDemo, &CGuideLayer::isNoCornRipe);
    return teachSowing(firstStep, &CGuideLayer::isFieldSown);
}

bool CGuideLayer::isNoCornRipe()
{
    // This changes the search that the demos share. growNewCorn needs it left on ripe corn for its
    // harvest demo. A default MapPosition means that nothing was found.
    setFindAreaId(corn, true);
    return getFirstSeedMapPos() == MapPosition();
}

bool CGuideLayer::isFieldSown()
{
    setFindAreaId(plot, false);
    return getFirstSeedMapPos() == MapPosition();
}

bool CGuideLayer::isCornGrowing()
{
    setFindAreaId(corn, false);
    return !(getFirstSeedMapPos() == MapPosition());
}

CGuideLayer::Outcome CGuideLayer::harvestPlots()
{
    allowOnly(Slide::Harvest);
    if (m_nInnerStep >= 2)
        return teachSlide(2, corn, true, &CGuideLayer::showHarvestDemo, &CGuideLayer::isStoryDone);
    return m_nInnerStep == 0 ? askForShowMe() : Outcome::Waits;
}
