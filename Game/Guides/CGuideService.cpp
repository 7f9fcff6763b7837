/*
 * Decides whether the beginner's guide runs, at which step, and puts its layers into the farm
 * scene. checkIfNeedShowGuide works out m_nGuideStep and m_bInGuide from the first story in
 * progress, so it has to run before showStoryIfNeed and showGuideLayerIfNeed, which read them. The
 * lessons call back for the shop and for posting game actions, and guideFinished unlocks the farm
 * and marks the guide as done. Scripts reach part of this through the binding at the end.
 */
#include "Game/Guides/CGuideService.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Guides/CGuideIntroductionLayer.h"
#include "Game/Guides/CGuideLayer.h"
#include "Game/Guides/CGuideStatistics.h"
#include "Game/Guides/CGuideStory.h"
#include "Game/Guides/GuideTag.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/Session/GameState/QMGameStateManager.h"

#include <algorithm>
#include <cstdlib>
#include <iterator>
#include <vector>

namespace
{
constexpr int noStep = -1;
constexpr const char* opGuideSwitch = "GUIDE_OP";

GameScene* farm()
{
    return GameScene::sharedInstance();
}
}

void CGuideService::reset()
{
    m_bHasCollectedHoney = false;
    m_bHasFocusedHoney = false;
    m_nGuideStep = noStep;
    m_nGuideFlags = 0;
    m_nTaskGuideEnableObj = 0;
    m_bGuideDone = false;
    m_bInGuide = false;
    m_strStoryType = "A";
    // isInGuideMode also looks at this item, so clearing m_bInGuide alone wouldn't end the guide
    // mode.
    CGarden::sharedInstance()->setGuideGardenItem(0);
}

int CGuideService::findUnfinishedTask(const StoryData& story)
{
    const TaskData* const definition = CTaskService::instance()->getStoryData(story.getId());
    // The same -1 stands for a missing definition and for a story whose tasks are all complete.
    // Otherwise the result is the index of the first task with less collected than its total.
    if (!definition)
        return -1;
    const auto& tasks = definition->subTaskList;
    const auto found =
        std::find_if(tasks.begin(), tasks.end(),
                     [&story](const auto& task) { return story.getCollected(task->getId()) < task->getTotal(); });
    return found == tasks.end() ? -1 : static_cast<int>(found - tasks.begin());
}

bool CGuideService::checkIfNeedShowGuide()
{
    // After guideFinished the guide stays off until reset clears m_bGuideDone.
    if (m_bGuideDone)
    {
        m_bInGuide = false;
        return false;
    }
    if (CTaskService::instance()->getCurrStories().empty())
        return false;
    std::vector<StoryData> stories;
    controllers()->getTLMissionController()->getContext()->normalStorys(stories);
    if (stories.empty())
        return false;

    const int subStep = findUnfinishedTask(stories.front());
    const int story = std::atoi(stories.front().getId().c_str());
    const auto lesson = std::find(std::begin(lessonStories), std::end(lessonStories), story);
    // Lesson and sub-step share one number, and showShopLayer divides to get the lesson back. If
    // the first story belongs to no lesson or has no open task, the old value stays, so a step set
    // earlier can still start the guide.
    if (subStep >= 0 && lesson != std::end(lessonStories))
        m_nGuideStep = static_cast<int>(lesson - lessonStories) * subStepsOfLesson + subStep;
    if (m_nGuideStep == noStep)
        return false;
    m_bInGuide = true;
    return true;
}

void CGuideService::setStoryType(const char* type)
{
    // A std::string must not be assigned a null pointer, so null becomes an empty type.
    m_strStoryType = type ? type : "";
}

// Before the lessons

bool CGuideService::showStoryIfNeed()
{
    constexpr float secondsBeforeWelcome = 1;
    // Only the very first sub-step of the first lesson has a story or a welcome.
    if (m_nGuideStep != 0)
        return false;
    if (!GlobalData::instance()->getConfigData()->getIsGuideStoryEnable())
    {
        // The welcome panel comes a second later, and the caller gets false, as it does whenever
        // no story was added.
        farm()->runAction(
            engine::Sequence::create({engine::Delay::create(secondsBeforeWelcome),
                                      engine::CallFunction::create({this, &CGuideService::showIntroductionLayer})}));
        return false;
    }
    CGuideStatistics::trackEvent("sample", getStoryType(), false, false);
    CGuideStory* const story = CGuideStory::create();
    if (!story)
        return false;
    farm()->addChild(story, GuideTag::storyZOrder, GuideTag::story);
    return true;
}

void CGuideService::showIntroductionLayer()
{
    // A story or panel may have appeared during the delay. Both use the same tag, so this one
    // check keeps a second from being put on top.
    if (isInStoryMode())
        return;
    CGuideIntroductionLayer* const welcome = CGuideIntroductionLayer::create();
    if (!welcome)
        return;
    welcome->setNPCHint(Zentik::localized("new_tutorial_vavuzu_introduce"));
    welcome->setButtonText(Zentik::localized("guide_welcome_button"));
    farm()->addChild(welcome, GuideTag::storyZOrder, GuideTag::story);
}

bool CGuideService::isInStoryMode()
{
    return farm()->childByTag(GuideTag::story);
}

// The lessons

bool CGuideService::showGuideLayerIfNeed()
{
    if (CTaskGuideLayer* const taskGuide = CTaskGuideLayer::instance())
        taskGuide->dismiss();
    // The old layer goes even if the guide is no longer on, so a repeated call never leaves two
    // lesson layers behind.
    if (m_pGuideLayer)
        m_pGuideLayer->removeFromParent();
    if (!m_bInGuide)
        return false;
    if (HUDLayer* const hud = farm()->getHUDLayer2())
        hud->setVisible(false);
    CGuideLayer* const lessons = CGuideLayer::create();
    m_pGuideLayer = lessons;
    if (!lessons)
        return false;
    farm()->addChild(lessons, GuideTag::lessonsZOrder, GuideTag::lessons);
    return true;
}

bool CGuideService::isInGuideMode()
{
    // The garden has a guide item of its own, which counts as guide mode even when no lesson runs.
    return m_bInGuide || CGarden::sharedInstance()->getGuideGardenItem() != 0;
}

void CGuideService::guideFinished()
{
    // Takes back the limits that the lessons set through allowOnly, which would otherwise outlast
    // them.
    if (GameMap* const map = farm()->getGameMapLayer())
        map->enableAllSlideAction();
    if (LayerPanZoom* const camera = farm()->getPanZoomLayer())
        camera->unLockTouch();
    enablePostActions();
    farm()->removeChildByTag(GuideTag::lessons, true);
    m_bGuideDone = true;
    // Cleared before the HUD is asked about its shop guide, so isInGuideMode no longer counts the
    // lessons by then.
    m_bInGuide = false;
    if (HUDLayer* const hud = farm()->getHUDLayer2())
        hud->checkShopGuide();
}

void CGuideService::enablePostActions()
{
    QMGameStateManager* const saving = QMGameStateManager::sharedManager();
    // The flag is cleared before the scheduler is called, so that call no longer finds posting
    // disabled by the guide.
    saving->setPostDisabledByGuide(false);
    saving->postNormalActionScheduler(0);
}

void CGuideService::disablePostActions()
{
    QMGameStateManager::sharedManager()->setPostDisabledByGuide(true);
}

void CGuideService::stopDemoAnimation()
{
    // m_pGuideLayer may be null, as before the first lesson or after a failed create.
    if (m_pGuideLayer && isInGuideMode())
        m_pGuideLayer->stopDemoAnimation();
}

void CGuideService::showShopLayer()
{
    constexpr int corn = 4;
    constexpr int bakery = 10;
    constexpr int plots = 4;
    const GameMap* const map = farm()->getGameMapLayer();
    // Lessons count from 0, so 2 is the bakery and 3 the field. A step of -1 can give neither, and
    // the shop stays closed.
    const int lesson = m_nGuideStep / subStepsOfLesson;
    int item = 0;
    // Corn is offered only while sowing is allowed and fewer than four plots carry it. During
    // fertilizing and harvesting allowOnly disables planting, so the shop isn't opened then.
    if (lesson == 3 && map && !map->isPlantDisabled() && !checkIfHaveObjectOnMap(corn, plots))
        item = corn;
    else if (lesson == 2 && !checkIfHaveObjectOnMap(bakery, 1))
        item = bakery;
    if (item)
        showInShop(item);
}

// What is kept on the device

bool CGuideService::getIsNeedShowOPGuide()
{
    // A device without a stored value gets true, so this guide counts as needed until it is
    // switched off.
    return engine::UserDefaults::instance()->getBool(opGuideSwitch, true);
}

void CGuideService::setIsNeedShowOPGuide(bool needed)
{
    engine::UserDefaults::instance()->setBool(opGuideSwitch, needed);
}

void CGuideService::onHoneyCollected(MakerUI* beehive)
{
    constexpr int honeyHandTag = 1000011;
    // Only a beehive that carries the guide's hand counts. Honey taken from any other leaves
    // m_bHasCollectedHoney as it is.
    if (!beehive || !beehive->childByTag(honeyHandTag))
        return;
    beehive->removeChildByTag(honeyHandTag, true);
    m_bHasCollectedHoney = true;
}

// Registration happens while this static object is initialized, so nothing has to call it. The
// quoted names are what scripts use, and changing one breaks them even though the C++ code still
// compiles. setGuideFlags is among them, so a script can set the value that isShowMePressed waits
// for.
static const auto binding = engine::ScriptClass<CGuideService, engine::Layer>("Game", "CGuideService")
                                .function("sharedInstance", &CGuideService::sharedInstance)
                                .method("checkIfNeedShowGuide", &CGuideService::checkIfNeedShowGuide)
                                .method("setGuideStep", &CGuideService::setGuideStep)
                                .method("getGuideStep", &CGuideService::getGuideStep)
                                .method("getGuideLayer", &CGuideService::getGuideLayer)
                                .method("getIsNeedShowOPGuide", &CGuideService::getIsNeedShowOPGuide)
                                .method("setIsNeedShowOPGuide", &CGuideService::setIsNeedShowOPGuide)
                                .method("showGuideLayerIfNeed", &CGuideService::showGuideLayerIfNeed)
                                .method("getGuideFlagsForLua", &CGuideService::getGuideFlagsForLua)
                                .method("setGuideFlags", &CGuideService::setGuideFlags)
                                .method("onHoneyProduced", &CGuideService::onHoneyProduced)
                                .method("onBeehiveRendered", &CGuideService::onBeehiveRendered)
                                .method("onHoneyCollected", &CGuideService::onHoneyCollected)
                                .method("guideFinished", &CGuideService::guideFinished);
