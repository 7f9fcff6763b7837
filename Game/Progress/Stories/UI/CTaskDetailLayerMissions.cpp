/*
 * Fills in the mission part of a story's detail panel: up to four reward phases with a progress
 * bar, a banner and a countdown. setupForTLMission drives it: parseTLTask walks the mission's
 * stories and stores the state of the phases in m_specialRewards, and updateTLTaskView turns that
 * into icons and a bar height. touchMission later reads the same entries to tell how many stories
 * are left until a tapped reward. For two kinds of stories, a one-second timer counts
 * m_secondsLeft down and closes the panel when the time is up.
 */
#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Progress/Stories/UI/StoryNpc.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdio>
#include <deque>
#include <set>

using engine::Node;
using engine::Point;
using engine::Sprite;

namespace
{
constexpr int phaseCount = 4;
constexpr const char* phaseNames[phaseCount] = {"reward1", "reward2", "reward3", "reward4"};
constexpr int iconTag = 10001;
constexpr int countdownTag = 9529;
constexpr float tipSeconds = 3;

bool usesNewPanel(const std::string& storyId)
{
    const CTLMissionData* const mission =
        controllers()->getTLMissionController()->getContext()->getLimiteStory(storyId);
    return mission && mission->getUseNewPanel();
}
}

void CTaskDetailLayer::setupForTLMission(TaskData* story)
{
    if (!story)
        return;
    if (Node* const back = m_nodes.get("npcBack"))
        back->setVisible(false);
    // Starts all entries afresh, so a second setup keeps nothing from the first. The size set here
    // bounds the walk in parseTLTask and covers the indices used by updateRewardIcon, so it has to
    // come before both.
    m_specialRewards.assign(phaseCount, {});
    for (int i = 0; i < phaseCount; ++i)
        m_specialRewards[static_cast<size_t>(i)].node = m_nodes.get(phaseNames[i]);
    parseTLTask();
    updateTLTaskView();

    Node* const phases = m_nodes.get("tlMissionNode");
    if (phases && (story->isTimeMachineStory() || story->isStarrySkyStory()))
        phases->setVisible(false);
    else if (phases && usesNewPanel(m_storyId))
    {
        phases->setVisible(false);
        GameUtil::addIconByPath(m_nodes.get("limitTaskEntry"), "assets/images/task_special/limit_icon_hd.png",
                                "task_special/limit_icon_hd.png");
    }
    else if (phases && !m_isMoved)
    {
        // The panel moves left by half the width of the phases, 60 for a width of 120. The flag
        // lets this happen once; a repeated setup would otherwise push it further each time.
        m_isMoved = true;
        getPanel()->setPositionX(getPanel()->getPositionX() - 0.5f * phases->getContentSize().width);
    }

    if (Node* const banner = m_nodes.get("bannerNode"))
    {
        GameUtil::addLimitTaskBannerAsync(banner, findFirstStoryOfMission(*story));
        // The clock has to be in place first, because createTimeMachineTimeLabel shows digits at
        // once. Without a banner node no countdown starts.
        initTimeNode(m_nodes.get("bgPanel"));
        createTimeMachineTimeLabel(story);
    }
}

// The phases

/// Walks through the stories of the mission, nearest first. Each one with a special reward ends a phase.
void CTaskDetailLayer::parseTLTask()
{
    const int first = findFirstStoryOfMission(*getCurrTask());
    if (first <= 0)
        return;
    std::deque<int> waiting{first};
    // A story can be reached along several branches; the set makes sure it is queued, and so
    // counted, once.
    std::set<int> seen{first};
    size_t phase = 0;
    int length = 0;    ///< of the phase so far
    int remaining = 0; ///< of it, from the shown story on
    // Reset when the phase holding the shown story ends, while isMet stays true from then on. Done
    // phases are therefore those that ended before the shown story was reached.
    bool isMetHere = false;
    bool isMet = false;
    while (phase < m_specialRewards.size() && !waiting.empty())
    {
        const int id = waiting.front();
        waiting.pop_front();
        const TaskData* const story = CTaskService::instance()->getStoryData(id);
        // An unknown story ends the whole walk. Phases filled in so far stay as they are.
        if (!story)
            return;
        ++length;
        if (id == m_id)
            isMet = isMetHere = true;
        if (isMetHere)
            ++remaining;
        if (story->specialRewardsData)
        {
            // Take phases of 3, 5 and 4 stories, with the shown one third in the second. The first
            // is done with 0 remaining, the second has 3 remaining, as the shown story itself
            // counts, and the third has all 4.
            TLSpecialRewardInfo& info = m_specialRewards[phase++];
            info.done = !isMet;
            info.length = length;
            info.storyId = id;
            info.remaining = isMetHere ? remaining : isMet ? length : 0;
            info.rewardItemId = getSpecialRewardIconID(id);
            length = remaining = 0;
            isMetHere = false;
        }
        for (const auto& next : story->nextTaskList)
            if (seen.insert(next->getId()).second)
                waiting.push_back(next->getId());
    }
}

int CTaskDetailLayer::getSpecialRewardIconID(int storyId)
{
    const TaskData* const story = CTaskService::instance()->getStoryData(storyId);
    int item = 0;
    int count = 0;
    const char* const items =
        story && story->specialRewardsData ? story->specialRewardsData->getStringValue("items") : "";
    // Reads just the first pair, so "512:3" yields item 512. Text in another form, or an item
    // without store data, gives 0.
    if (std::sscanf(items, "%d:%d", &item, &count) != 2 || !GlobalData::instance()->getStoreData(item))
        return 0;
    return item;
}

void CTaskDetailLayer::updateTLTaskView()
{
    if (getCurrTask()->isTimeMachineStory())
        return;
    for (int i = 0; i < phaseCount; ++i)
        updateRewardIcon(i);
    Node* const bar = m_nodes.get("progressBar");
    const Node* const base = m_nodes.get("basePoint");
    Node* const top = m_nodes.get("highPoint");
    if (!bar || !base || !top)
        return;
    const auto current = std::find_if(m_specialRewards.begin(), m_specialRewards.end(),
                                      [](const TLSpecialRewardInfo& phase) { return !phase.done; });
    // The fill counts in phases, from 0 to 4: one done phase and a second of 5 stories with 3
    // remaining give 1 + (1 - 3/5) = 1.4. The length check avoids a division by zero.
    float fill = static_cast<float>(current - m_specialRewards.begin());
    if (current != m_specialRewards.end() && current->length > 0)
        fill += 1 - static_cast<float>(current->remaining) / static_cast<float>(current->length);
    // The bar's content height stands for one phase, so the same number places the tip and
    // stretches the bar.
    top->setPositionY(base->getPositionY() + fill * bar->getContentSize().height);
    bar->setScaleY(fill);
}

void CTaskDetailLayer::updateRewardIcon(int index)
{
    constexpr int downloadPriority = 3;
    const TLSpecialRewardInfo& phase = m_specialRewards[static_cast<size_t>(index)];
    if (!phase.node)
        return;
    const Point middle = middleOf(*phase.node);
    Sprite* icon = nullptr;
    if (phase.done)
    {
        icon = CImageHelper::spriteByContext(getApp()->getResourceManager()->loadResourceForItemIcon(
                                                 phase.rewardItemId, false, "item", downloadPriority),
                                             0.5f, false);
        // Until the picture can be loaded, the node shows a waiting animation; a later call that
        // gets the picture takes it away again.
        if (!icon)
        {
            FX::addWaittingAnimation(phase.node, middle.x, middle.y);
            return;
        }
        FX::delWaittingAnimation(phase.node);
        // Shrinks a tall icon to the node's height but never enlarges it: an icon 200 high in a
        // node of 80 gets a scale of at most 0.4.
        icon->setScale(std::min(icon->getScale(), phase.node->getContentSize().height / icon->getContentSize().height));
    }
    else
    {
        icon = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_button_what.png");
        icon->setScale(0.85f);
    }
    phase.node->removeChildByTag(iconTag);
    icon->setPosition(middle);
    phase.node->addChild(icon, 0, iconTag);
}

void CTaskDetailLayer::touchMission(engine::Touch* touch)
{
    int storiesLeft = 0;
    for (const TLSpecialRewardInfo& phase : m_specialRewards)
    {
        // Added before the skip, so that phases in front of the tapped one count too: with 0, 3
        // and 4 remaining, a tap on the third reports 7.
        storiesLeft += phase.remaining;
        if (phase.done || !phase.node || !phase.node->isOnShow() || !containsTouchLocation(touch, phase.node))
            continue;
        const std::string text =
            getApp()->getLocalizationManager()->getStringWithInt("special_mission_phase", storiesLeft);
        if (CMaterialTapTipsLayer* const tips = CMaterialTapTipsLayer::create(0, text.c_str(), "", tipSeconds))
        {
            adjustTapTipsPosition(tips, touch);
            addChild(tips, BIG_ZORDER);
        }
        break;
    }
    Node* const entry = m_nodes.get("limitTaskEntry");
    if (!entry || !containsTouchLocation(touch, entry) || !usesNewPanel(m_storyId))
        return;
    close();
    CLuaHelper::executeGlobalFunction("time_machine/special_task/controller.lua", "special_task_open_ui");
}

// The countdown

void CTaskDetailLayer::initTimeNode(Node* node)
{
    constexpr int zOrder = 1001;
    // The tag marks a node that already has its clock, so a repeated setup adds no second one.
    if (!node || node->childByTag(countdownTag))
        return;
    const Node* const layout = getApp()->getLayoutManager()->loadCCBLayout("TaskDetailCountDown.ccb", {});
    // The reference keeps the clock alive between leaving the layout and joining its new parent.
    const engine::Ref<Node> clock = layout ? layout->childByTag(1) : nullptr;
    if (!clock)
        return;
    clock->removeFromParent();
    const Zentik::CGraphicsContext* const graphics = getApp()->getGraphicsContext();
    clock->setPosition(graphics->adjustedScale(55), graphics->adjustedScale(2));
    node->addChild(clock, zOrder, countdownTag);
    m_digits.setPlaces(clock.get(), 1);
}

void CTaskDetailLayer::updateRemainTime(RemainTime time)
{
    m_digits.show(time);
}

/// Missions are counted from outside; these two kinds of stories only here.
void CTaskDetailLayer::createTimeMachineTimeLabel(TaskData* story)
{
    m_secondsLeft = story->isTimeMachineStory() ? CTaskService::instance()->getTimeMachineTimeLeft()
                    : story->isStarrySkyStory() ? CTaskService::instance()->getStarrySkyTimeLeft()
                                                : 0;
    if (m_secondsLeft < 1)
        return;
    caculateRemainTime();
    startCounting();
}

void CTaskDetailLayer::startCounting()
{
    schedule({this, &CTaskDetailLayer::updateTimeMachineTimeLabel}, 1);
}

void CTaskDetailLayer::stopCounting()
{
    unschedule({this, &CTaskDetailLayer::updateTimeMachineTimeLabel});
}

void CTaskDetailLayer::caculateRemainTime()
{
    // Counts down first and shows afterwards. With 10 seconds left the label starts at 9 and
    // reaches 0 after nine ticks; the tenth tick closes the panel, so the full 10 seconds pass.
    --m_secondsLeft;
    updateRemainTime(CTLMissionController::transformRemainTime(m_secondsLeft));
}

void CTaskDetailLayer::updateTimeMachineTimeLabel(float)
{
    if (m_secondsLeft > 0)
        return caculateRemainTime();
    // Stopping the timer first means the end is handled once. close() comes last, so that no step
    // here uses the layer after it.
    stopCounting();
    if (getApp()->getFeatureManager()->getFeature("time_machine"))
        CLuaHelper::executeGlobalFunction("time_machine/controller.lua", "time_machine_taskCheckout");
    CTaskTableLayer::reloadOnScreen();
    close();
}
