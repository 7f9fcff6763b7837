/*
 * Runs the tutorial as a state machine with a lesson, a sub-step and an inner step. updateStep()
 * is its centre: it moves the camera, shows the tip and calls the function of the current lesson,
 * which waits, goes on at once or is done. Waits are actions on this layer that return to
 * updateStep() through goOn(), while touches and the camera's arrival call it directly. A finished
 * lesson is followed by a summary, and the lesson number rises when that closes. Lesson and
 * sub-step are kept in CGuideService as one number, from which onEnter() resumes.
 */
#include "Game/Guides/CGuideLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/CGuideSummaryLayer.h"
#include "Game/Guides/GuideTag.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

#include <utility>

using engine::Point;

namespace
{
// The function table in updateLesson() and m_bLessonCameraDone have one entry for each lesson too,
// in the same order as views.
constexpr int lessonCount = 4;

/// Where each lesson takes place: a tile, and the part of the window that it goes to.
struct View
{
    Point tile;
    Point windowPart;
};
constexpr View views[lessonCount] = {
    {{15, 19}, {0.4f, 0.4f}},
    {{16, 5}, {0.35f, 0.5f}},
    {{25, 23}, {0.5f, 0.4f}},
    {{15, 19}, {0.4f, 0.4f}},
};

GameScene* farm()
{
    return GameScene::sharedInstance();
}

void setCameraLocked(bool locked)
{
    if (LayerPanZoom* const camera = farm()->getPanZoomLayer())
        locked ? camera->lockTouch() : camera->unLockTouch();
}
}

CGuideLayer* CGuideLayer::create()
{
    return engine::make<CGuideLayer>();
}

CGuideLayer::~CGuideLayer()
{
    FX::releaseBoyResource();
}

bool CGuideLayer::init()
{
    return Layer::init();
}

void CGuideLayer::onEnter()
{
    GlobalData::instance()->setIsBlinkOn(false);
    setCameraLocked(true);
    if (HUDLayer* const hud = farm()->getHUDLayer2())
    {
        hud->setOnlineGiftVisible(false);
        hud->setStoreBtnVisible(false);
        hud->setTaskBtnVisible(false);
        hud->setMenuBtnVisible(false);
        hud->setShopBtnVisible(false);
        hud->setToolsBtnVisible(false);
        hud->setRightBtnsVisible(false);
        hud->setBatchProductVisible(false);
    }
    startTouches(this, false);
    const int step = CGuideService::instance()->getGuideStep();
    // Undoes storeStep(): if a lesson had 10 sub-steps, 23 would mean lesson 2, sub-step 3. The
    // inner step is not stored, so a new layer starts the sub-step from its beginning.
    m_nCurrentStep = step / CGuideService::subStepsOfLesson;
    m_nSubStep = step % CGuideService::subStepsOfLesson;
    m_tips.setDelegate(this);
    Layer::onEnter();
}

void CGuideLayer::onExit()
{
    stopTouches(this);
    setCameraLocked(false);
    if (HUDLayer* const hud = farm()->getHUDLayer2())
    {
        hud->setOnlineGiftVisible(false);
        hud->setStoreBtnVisible(false);
        hud->setMenuBtnVisible(false);
        hud->setShopBtnVisible(false);
        hud->setRightBtnsVisible(false);
        hud->setBatchProductVisible(false);
        hud->setTaskBtnVisible(true);
        hud->setToolsBtnVisible(true);
    }
    GlobalData::instance()->setIsBlinkOn(true);
    Layer::onExit();
}

bool CGuideLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Claiming the touch is what makes ccTouchEnded() follow.
    return true;
}

void CGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*) {}

void CGuideLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    m_ptLastTouch = touch->getLocation();
    // A touch runs the current step again without raising a counter here.
    updateStep();
}

// From step to step

bool CGuideLayer::updateStep()
{
    // Removing the layer below could drop its last reference while this function is still running.
    const engine::Ref<CGuideLayer> self(this);
    CGuideService* const guide = CGuideService::instance();
    if (guide->isInStoryMode())
        return false;
    // Comes before any use of the lesson number as an index, which keeps it within the tables.
    if (m_nCurrentStep >= lessonCount)
    {
        guide->guideFinished();
        removeFromParent();
        return true;
    }
    if (m_bSummaryShowing)
        return false;
    updateButtons();
    moveCamera();
    // The lesson waits for the camera. onCameraArrived() clears the flag and calls this function
    // again, which then gets past this point.
    if (m_bCameraMoving)
    {
        storeStep();
        return false;
    }

    setCameraLocked(true);
    m_tips.showNPCTip(m_nCurrentStep, m_nSubStep, m_nInnerStep);
    m_nShopHintStart = 0;
    if (HUDLayer* const hud = farm()->getHUDLayer2())
        hud->setVisible(true);
    const Outcome outcome = updateLesson();
    storeStep();
    // The step is stored before the next one runs, so the number kept in the service does not lag
    // behind.
    if (outcome == Outcome::GoesOn)
        return updateStep();
    return outcome == Outcome::Done && endLesson();
}

void CGuideLayer::updateButtons()
{
    HUDLayer* const hud = farm()->getHUDLayer2();
    if (!hud)
        return;
    hud->setShopBtnVisible(m_nCurrentStep >= 2);
    hud->setTaskBtnVisible(m_nCurrentStep == 3);
    hud->setStoreBtnVisible(true);
}

/// Once for each lesson.
void CGuideLayer::moveCamera()
{
    constexpr float seconds = 0.5f;
    if (m_bLessonCameraDone[m_nCurrentStep])
        return;
    // Set before the move starts, because the arrival leads back here through updateStep() and
    // would otherwise start the same move again.
    m_bLessonCameraDone[m_nCurrentStep] = true;
    m_bCameraMoving = true;
    const View& view = views[m_nCurrentStep];
    GameUtil::gameSceneMoveToMapPos(view.tile, view.windowPart, getApp()->getGraphicsContext()->adjustedScale(0.75f),
                                    seconds, {this, &CGuideLayer::onCameraArrived});
}

void CGuideLayer::onCameraArrived()
{
    m_bCameraMoving = false;
    updateStep();
}

CGuideLayer::Outcome CGuideLayer::updateLesson()
{
    constexpr Outcome (CGuideLayer::*lessons[lessonCount])() = {
        &CGuideLayer::updateHarvestLesson, &CGuideLayer::updateAnimalLesson, &CGuideLayer::updateMachineLesson,
        &CGuideLayer::updatePlantLesson};
    // A lesson is saved as a whole.
    CGuideService::instance()->disablePostActions();
    return (this->*lessons[m_nCurrentStep])();
}

bool CGuideLayer::endLesson()
{
    constexpr int summaryZOrder = 10;
    constexpr int summaryPriority = 1;
    m_nSubStep = 0;
    m_nInnerStep = 0;
    if (m_nCurrentStep != 0)
        m_tips.closeNPCTip();
    CGuideSummaryLayer* const summary = CGuideSummaryLayer::create(m_nCurrentStep);
    // While this is set, updateStep() returns early and goOn() knows that a whole lesson has
    // ended.
    m_bSummaryShowing = summary;
    if (summary)
    {
        summary->setTag(GuideTag::lessonSummary);
        m_pSummary = summary;
        controllers()->getNodeQueueManager()->pushNodeToQueue(summary, summaryZOrder, summaryPriority, true, true);
        scheduleWait(&CGuideLayer::isSummaryClosed);
    }
    else
    {
        // Without a summary there is nothing to wait for, so the next lesson starts at once.
        ++m_nCurrentStep;
        unscheduleWait();
        updateStep();
    }
    // With a summary open the lesson number has not risen yet, so this stores the beginning of the
    // lesson just completed.
    storeStep();
    return true;
}

/// Where the lessons go on when the farm is built anew.
void CGuideLayer::storeStep()
{
    // The sub-step must stay below subStepsOfLesson, or onEnter() would read it as part of a later
    // lesson.
    CGuideService::instance()->setGuideStep(m_nCurrentStep * CGuideService::subStepsOfLesson + m_nSubStep);
}

// Waiting

CGuideLayer::Outcome CGuideLayer::scheduleWait(Condition condition, Condition holdsTool)
{
    unscheduleWait();
    m_condition = condition;
    m_holdsTool = holdsTool;
    // Makes the inner step odd while waiting, and goOn() makes it even again: 0 acts, 1 waits, 2
    // acts.
    ++m_nInnerStep;
    runAction(engine::RepeatForever::create(engine::Sequence::create(
        {engine::Delay::create(0), engine::CallFunction::create({this, &CGuideLayer::checkCondition})})));
    return Outcome::Waits;
}

CGuideLayer::Outcome CGuideLayer::waitWhile(float seconds)
{
    unscheduleWait();
    ++m_nInnerStep;
    runAction(engine::Sequence::create(
        {engine::Delay::create(seconds), engine::CallFunction::create({this, &CGuideLayer::goOn})}));
    return Outcome::Waits;
}

void CGuideLayer::unscheduleWait()
{
    // Stops every action on this layer and not just the wait, so only one wait can run at a time.
    stopAllActions();
    m_condition = nullptr;
    m_holdsTool = nullptr;
}

void CGuideLayer::checkCondition()
{
    // The awaited condition is tested first. If it fails and the player has let go of the tool,
    // the same step runs again and the inner step is not raised here.
    if (m_condition && (this->*m_condition)())
        goOn();
    else if (m_holdsTool && !(this->*m_holdsTool)())
        updateStep();
}

void CGuideLayer::goOn()
{
    // Has to come before updateStep(), which may start a new wait that must not be stopped.
    unscheduleWait();
    ++m_nInnerStep;
    // Reads and clears the flag in one go, so a summary counts for one lesson only and
    // updateStep() is no longer held back.
    if (std::exchange(m_bSummaryShowing, false))
    {
        ++m_nCurrentStep;
        m_nInnerStep = 0;
    }
    updateStep();
}

/// It may have to wait for its turn among the popups.
bool CGuideLayer::isSummaryClosed()
{
    // The pointer is weak and turns null when the summary is destroyed, so nobody has to report
    // the closing.
    return !m_pSummary;
}
