/*
 * Shows a story with its title, rewards, hint and up to three rows of subtasks, and keeps the rows
 * current while it is on stage. setupTask() notes the story's id, and updateTask() draws it,
 * either from onEnter() or at once when the panel is already on stage. The story is looked up anew
 * by its id each time instead of being held. A timer redraws rows whose counts have changed, and
 * internetImageReady() adds icons that arrive late. Closing goes through runClose(), the "close"
 * sequence and close().
 */
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"

#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/CTaskUtil.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Tip/TapTipsUtil.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/IconNodeUtil.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Debugging/CCrashHandler.h"

#include <algorithm>
#include <cstdlib>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// RowMenu takes one number for each row, so 9528 to 9530 are in use with three rows. New tags must
// keep clear of them.
enum Tag
{
    Panel = 9590,
    RowMenu = 9528, ///< and the subtask's number from 0
    DropQuestion = 4000
};
// The tags of the layout's buttons, as onMenuPressed() reads them. Two of them mean OK.
enum Button
{
    Ok = 0,
    OtherOk = 101,
    Drop = 102,
    Start = 103
};
constexpr int downloadPriority = 3;
constexpr int maximumRows = 3;
// In the order of the subtasks. The number of names limits how many subtasks can be seen.
constexpr const char* rowNames[maximumRows] = {"subTask1", "subTask2", "subTask3"};
constexpr engine::Color3B textBrown{155, 75, 15};

/// The first lesson's stories, whose panels can't be put off.
constexpr int storiesWithoutOk[] = {90004, 90001};
constexpr int storyWithHudHand = 90002;
constexpr int hudHandTag = 55;

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

// Accepts null, so a node the layout lacks can be passed straight from m_nodes.
void show(Node* node, bool visible)
{
    if (node)
        node->setVisible(visible);
}

const char* getHeadOfNpc(int npc)
{
    // Numbers without a case, such as 2, 3 and 7, share the default head.
    switch (npc)
    {
    case 1:
        return "quest_head_farmhand.png";
    case 4:
        return "quest_head_grandma.png";
    case 5:
        return "quest_head_mom.png";
    case 6:
        return "quest_head_dad.png";
    case 8:
        return "quest_head_npc8.png";
    case 9:
        return "quest_head_npc9.png";
    case 10:
        return "quest_head_npc10.png";
    case 11:
        return "quest_head_npc11.png";
    case 12:
        return "quest_head_npc12.png";
    case 13:
        return "quest_head_npc13.png";
    case 14:
        return "quest_head_npc14.png";
    default:
        return "quest_head_f.png";
    }
}
}

CTaskDetailLayer* CTaskDetailLayer::create()
{
    return engine::make<CTaskDetailLayer>();
}

void CTaskDetailLayer::showInQueue(const std::string& storyId)
{
    constexpr int zOrder = 15;
    CTaskDetailLayer* const panel = create();
    if (!panel)
        return;
    panel->setAnchorPoint({0.5f, 0.5f});
    panel->setPosition(0, 0);
    // The panel isn't on stage yet, so this just notes the story, and onEnter() draws it when the
    // queue brings the panel up.
    panel->setupTask(storyId);
    // Needed for close(), which must then pop the queue instead of leaving the parent by itself.
    panel->setShowInQueue(true);
    controllers()->getNodeQueueManager()->pushNodeToQueue(panel, zOrder, 0, false, false);
}

CTaskDetailLayer::CTaskDetailLayer() : CBaseLayer("CTaskDetailLayer") {}

CTaskDetailLayer::~CTaskDetailLayer() = default;

bool CTaskDetailLayer::init()
{
    if (!Layer::init())
        return false;
    setMask(MaskLayer::node());
    // Below the panel, which is added at 5.
    addChild(getMask(), -1);
    loadTextureSheet("task.plist");
    loadTextureSheet("questui.plist");
    engine::AnimationManager* animations = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayoutFromCache("questui.ccbi", this, &animations, true);
    if (!root || !animations)
        return false;
    m_animations = animations;
    addChild(root, 5);
    setPanel(root);
    const Size& window = engine::Director::instance()->getWindowSize();
    // A little above the middle of the window.
    root->setPosition(0.5f * window.width, 0.53f * window.height);
    CTaskUtil::setCaption(m_nodes.get<MenuItemSprite>("okBtn"), "OK");
    // These two belong to come-back stories. adjustAsComeBack() shows them again.
    show(m_nodes.get("dropBtn"), false);
    show(m_nodes.get("startBtn"), false);
    setTag(Panel);
    return true;
}

bool CTaskDetailLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler CTaskDetailLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    if (std::string_view(name) != "onMenuPressed")
        return {};
    return {this, &CTaskDetailLayer::onMenuPressed};
}

// A null story leaves the panel as it was.
void CTaskDetailLayer::setupTask(StoryData* story)
{
    if (story)
        setupTask(std::string(story->id));
}

void CTaskDetailLayer::setupTask(const std::string& storyId)
{
    // Done before the look-up, so that even for an unknown story updateProgress() has no rows of
    // the former one left to redraw.
    m_rows.clear();
    const TaskData* const story = CTaskService::instance()->getStoryData(storyId);
    if (!story)
    {
        getApp()->getCrashHandler()->reportCrashDebugMessage(0, "CTaskDetailLayer::setupTask take a NULL task id is %s",
                                                             storyId.c_str());
        return;
    }
    // The id is kept in both forms: the number is compared with constants and with the lists of
    // finished stories, the text serves the look-ups.
    m_id = story->getId();
    m_storyId = storyId;
    // Off the stage there is nothing to draw yet, and onEnter() will do it.
    if (isOnStage())
        updateTask();
}

TaskData* CTaskDetailLayer::getCurrTask() const
{
    return CTaskService::instance()->getStoryData(m_storyId);
}

SubTaskData* CTaskDetailLayer::getSubTask(int index) const
{
    const TaskData* const story = getCurrTask();
    // Null without a story or for a negative index. internetImageReady() also counts on null after
    // the last subtask to end its loop.
    return story && index >= 0 ? story->getSubTaskData(static_cast<unsigned>(index)) : nullptr;
}

int CTaskDetailLayer::getCollected(int index) const
{
    // This is the player's progress, while getCurrTask() gives the description. Without progress
    // the count is 0.
    const StoryData* const story = CTaskService::instance()->getStory(m_storyId);
    // The progress numbers subtasks from 1, the rows from 0: row 0 asks for subtask 1.
    return story ? story->getCollected(index + 1) : 0;
}

// On and off the stage

void CTaskDetailLayer::onEnter()
{
    CBaseLayer::onEnter();
    // Connected before updateTask(), which requests the icons, so that an image arriving from then
    // on isn't missed.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CTaskDetailLayer::internetImageReady);
    updateTask();
    getApp()->getEventCenter()->sigTaskChanged.connect(this, &CTaskDetailLayer::onTaskChanged);
    // Looks for changed counts once a second.
    schedule({this, &CTaskDetailLayer::updateProgress}, 1);
    startTouches(this, false);
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
    HUDLayer* const hud = hudOnScreen();
    // The hand in the HUD has done its work once this story's panel is open.
    if (m_id == storyWithHudHand && hud)
        hud->removeChildByTag(hudHandTag, true);
}

void CTaskDetailLayer::onExit()
{
    // What onEnter() connected, scheduled and registered must be undone here, or signals and
    // timers would go on calling a layer that is off the stage.
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    getApp()->getEventCenter()->sigTaskChanged.disconnect(this);
    m_animations->setDelegate(nullptr);
    unschedule({this, &CTaskDetailLayer::updateProgress});
    stopCounting();
    stopTouches(this);
    CBaseLayer::onExit();
}

void CTaskDetailLayer::close()
{
    // A second pop could take the next panel's entry from the queue.
    if (m_isClosed)
        return;
    m_isClosed = true;
    if (m_showInQueue)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        removeFromParent();
}

void CTaskDetailLayer::runClose()
{
    // OK and the back key both end here, and the closing may start only once.
    if (willBeClosed())
        return;
    setWillClosed();
    m_animations->runAnimationsForSequenceNamed("close");
    getMask()->willClose();
}

void CTaskDetailLayer::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    // The hand waits for the end of the opening, since its place is worked out from where the
    // button stands at that moment.
    if (sequence == "open")
        addGuideHand();
    else if (sequence == "close")
        close();
}

bool CTaskDetailLayer::respondToBackBtn()
{
    // The back key does the same as OK, and reports itself as handled.
    onMenuItemOk();
    return true;
}

void CTaskDetailLayer::onTaskChanged(const std::vector<int>& finished, const std::vector<int>&)
{
    // The story may be finished while its panel is open. There is nothing left to do in it then,
    // so it closes unless it is closing already.
    if (std::find(finished.begin(), finished.end(), m_id) != finished.end() && !willBeClosed())
        willClose(0);
}

// What the panel shows

bool CTaskDetailLayer::isMissionStory() const
{
    // The story is used without a check, so this may be called only after one, as updateTask()
    // does.
    const TaskData* const story = getCurrTask();
    return controllers()->getTLMissionController()->getContext()->isLimitedStory(m_storyId) ||
           story->isTimeMachineStory() || story->isStarrySkyStory() ||
           std::string_view(story->getStoryType()) == "Easter";
}

void CTaskDetailLayer::updateTask()
{
    TaskData* const story = getCurrTask();
    if (!story)
        return;
    if (std::find(std::begin(storiesWithoutOk), std::end(storiesWithoutOk), m_id) != std::end(storiesWithoutOk))
        show(m_nodes.get("okBtn"), false);
    // updateTask() can run again on the same panel, and without this the new title, rewards and
    // head would lie over the old ones. The rows are emptied in setupSubTask().
    for (const char* const name : {"titleNode", "rewardView", "npcNode"})
        if (Node* const node = m_nodes.get(name))
            node->removeAllChildren();
    initTitle();
    initRewardView();

    m_rows.clear();
    m_shownCounts.clear();
    // Row i of m_rows shows subtask i. A row that the layout lacks is left out, and the following
    // ones move up.
    for (const char* const name : rowNames)
        if (Node* const row = m_nodes.get(name))
            m_rows.push_back(row);
    const auto count = static_cast<size_t>(story->getSubTaskDataCount());
    // This is reported, but the panel still opens. The surplus subtasks just have no row.
    if (count > m_rows.size())
        engine::reportAssertion("Game/Progress/Stories/UI/CTaskDetailLayer", __func__, __LINE__,
                                "more subtasks than rows");
    // With 2 subtasks, rows 0 and 1 are shown with the tags 1 and 2, and the third is hidden and
    // gets no entry in m_shownCounts.
    for (size_t i = 0; i < m_rows.size(); ++i)
    {
        m_rows[i]->setVisible(i < count);
        if (i >= count)
            continue;
        m_rows[i]->setTag(static_cast<int>(i) + 1);
        setupSubTask(static_cast<int>(i), m_rows[i], false);
    }

    // A mission's story shows the mission's own part of the panel. Any other shows the head of its
    // character.
    if (isMissionStory())
        setupForTLMission(story);
    else
        addNpcNode();
    addHint();
    // Comes last, as it hides the OK button and the character that the steps above have set up.
    if (m_isComeBack)
        adjustAsComeBack();
}

void CTaskDetailLayer::initTitle()
{
    constexpr int fontSize = 22;
    Node* const area = m_nodes.get("titleNode");
    if (!area)
        return;
    const CFontManager::fontConfig font = fonts().getPanelTitleFont(fontSize, true);
    const Size& size = area->getContentSize();
    Label* const title = addCaption(area, getCurrTask()->getTitle(), font, {0, 0.5f * size.height}, size.width);
    // With this anchor the title starts at the left edge of its area and is centred in its height.
    title->setAnchorPoint({0, 0.5f});
    title->enableShadeColor({255, 91, 34}, {153, 51, 0});
}

void CTaskDetailLayer::initRewardView()
{
    Node* const titleArea = m_nodes.get("rewardTitle");
    auto* const title = m_nodes.get<Label>("rewardLabel");
    if (titleArea && title)
        GameUtil::adjustLabelToNodeWidth(titleArea, title, 0);

    std::vector<IconData> rewards;
    IconNodeUtil::getIconData(getCurrTask()->rewardsData.get(), rewards);
    Node* const area = m_nodes.get("rewardView");
    if (rewards.empty() || !area)
        return;
    const Size view = area->getContentSize();
    // A view 100 wide gives cells 105 high. The icon is 70 wide and centred at about 64, and the
    // count stands below it at 21.
    const Size cell(view.width, 1.05f * view.width);
    const float content = cell.height * static_cast<float>(rewards.size());
    // At least the height of the view, so that a few rewards start at the top instead of the
    // bottom.
    const float height = std::max(view.height, content);
    engine::ScrollView* const list = engine::ScrollView::create(view);
    list->setDirection(engine::ScrollDirection::Vertical);
    list->setContentSize({view.width, height});
    list->setTouchEnabled(content > view.height);
    area->addChild(list);

    constexpr float countSize = 12;
    const CFontManager::fontConfig font = fonts().getSubStatNumberFont();
    // Starts at the upper edge and is lowered before each reward, so y is the lower edge of the
    // reward's cell.
    float y = height;
    for (const IconData& reward : rewards)
    {
        y -= cell.height;
        Node* const node = Node::create();
        node->setPosition(0, y);
        IconNode* const icon = IconNode::create({0.7f * cell.width, 0.7f * cell.width});
        icon->setIcon(&reward);
        icon->setPosition(0.5f * cell.width, 0.61f * cell.height);
        node->addChild(icon);
        Label* const count = Label::create("x " + std::to_string(reward.count), font.fontFile,
                                           static_cast<float>(fonts().getFontSize(countSize)));
        count->setColor(font.color);
        count->setPosition(0.5f * cell.width, 0.2f * cell.height);
        node->addChild(count);
        list->addChild(node);
    }
    // Shows the top first: three cells of 105 in a view of 200 give 200 - 315 = -115. With content
    // that fits the offset is 0.
    list->setContentOffset({0, view.height - height});
}

void CTaskDetailLayer::addNpcNode()
{
    // The phases of a mission mean nothing for this story.
    show(m_nodes.get("tlMissionNode"), false);
    Node* const area = m_nodes.get("npcNode");
    if (!area)
        return;
    Sprite* const head = makeSprite(getHeadOfNpc(getCurrTask()->getNPC()));
    head->setPosition(0.5f * area->getContentSize().width, 0.5f * area->getContentSize().height);
    area->addChild(head);
}

void CTaskDetailLayer::addHint()
{
    constexpr int zOrder = 1000;
    constexpr float fontSize = 12;
    const std::string hint = getCurrTask()->getHint();
    Node* const banner = m_nodes.get("bannerNode");
    // A hint of "0" counts as none.
    if (!banner || hint.empty() || hint == "0")
        return;
    // One number serves as z order and as tag. updateTask() doesn't empty the banner, so the
    // bubble of an earlier call is removed here before a new one is added.
    banner->removeChildByTag(zOrder);
    const Size& area = banner->getContentSize();
    Sprite* const bubble = makeSprite("quest_whirtback1.png");
    bubble->setPosition(0.59f * area.width, 0.67f * area.height);
    banner->addChild(bubble, zOrder, zOrder);

    CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    font.size = fonts().getFontSize(fontSize);
    const Size& size = bubble->getContentSize();
    Label* const text = makeCaption(hint, font, {0.9f * size.width, 0.77f * size.height});
    text->setPosition(0.5f * size.width, 0.615f * size.height);
    bubble->addChild(text);
}

void CTaskDetailLayer::adjustAsComeBack()
{
    // The player answers with start or Drop here, and OK isn't offered. The buttons in the rows
    // are hidden as well, by addRowButtons().
    show(m_nodes.get("dropBtn"), true);
    show(m_nodes.get("startBtn"), true);
    for (const char* const name : {"okBtn", "npcNode", "npcBack"})
        show(m_nodes.get(name), false);
    CTaskUtil::setCaption(m_nodes.get<MenuItemSprite>("startBtn"), "start");
    CTaskUtil::setCaption(m_nodes.get<MenuItemSprite>("dropBtn"), "Drop");
}

// The rows

/// The scripts count the garden's pots, and the story may not know yet.
int CTaskDetailLayer::countFromElsewhere(const SubTaskData& subTask, int collected)
{
    const bool isOwnFarm = GlobalData::instance()->isMyFarm();
    // The pots can be counted only while the player's own second farm is the scene. Anywhere else
    // the story's count stands.
    if (std::string_view(subTask.getType()) != "garden_map" || !isOwnFarm || currentScene() != SceneTypeSecondFarm)
        return collected;
    const int pots = CGarden::sharedInstance()->getPotCount(subTask.getProperties());
    // The count can only grow: with 2 collected, 5 pots give 5, but 1 pot leaves it at 2.
    if (pots <= collected)
        return collected;
    // Written back, so that others who read the story's progress find the new count too.
    if (StoryData* const story = CTaskService::instance()->getStory(m_storyId))
        story->collected[subTask.getId()] = pots;
    return pots;
}

void CTaskDetailLayer::setupSubTask(int index, Node* row, bool skip)
{
    SubTaskData* const subTask = getSubTask(index);
    // With skip set the row stays as it is. skipSubtask() uses this when the whole story is
    // finished.
    if (skip || !row || !subTask)
        return;
    // The row is built anew each time, so it can be called again whenever the count has changed.
    row->removeAllChildren();
    const Size& size = row->getContentSize();
    engine::NineSliceSprite* const card = makeNineSlice("quest_row.png");
    card->setContentSize(size);
    card->setPosition(middleOf(*row));
    row->addChild(card);
    // The image may still have to be downloaded. addIcon() then shows a waiting sign, and
    // internetImageReady() brings the icon later.
    addIcon(getApp()->getResourceManager()->loadResourceForTaskIcon(subTask->getIconUrl(), downloadPriority), index);

    CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    font.size = fonts().getFontSize(13);
    font.color = textBrown;
    Label* const text = makeCaption(subTask->getText(), font, {0.6f * size.width, 0.6f * size.height},
                                    engine::HorizontalAlignment::Left);
    text->setAnchorPoint({0, 0.5f});
    text->setPosition(0.16f * size.width, 0.65f * size.height);
    row->addChild(text);

    // May be more than the story knew, and may have raised the story's own count.
    const int collected = countFromElsewhere(*subTask, getCollected(index));
    // Read again after that, since updateProgress() compares with the story's count. An outdated
    // value here would make it redraw the row.
    m_shownCounts[index] = getCollected(index);
    std::string progress;
    // An open subtask gets buttons, and addRowButtons() also fills in the progress text. A
    // finished one gets a check mark and its text here.
    if (collected < subTask->getTotal())
        addRowButtons(index, *subTask, collected, progress);
    else
    {
        // Here the count isn't shown as it is: 12 of 12 reads "1/1" for this filter and "12/12"
        // for others.
        progress = std::string_view(subTask->getFilter()) == "size_x"
                       ? "1/1"
                       : std::to_string(collected) + '/' + std::to_string(subTask->getTotal());
        Sprite* const check = makeSprite("icon_greenri.png");
        check->setScale(0.8f);
        check->setPosition(0.93f * size.width, 0.35f * size.height);
        row->addChild(check);
    }

    const CFontManager::fontConfig numbers = fonts().getSubStatNumberFont();
    const Size box(adjusted(200), adjusted(15));
    Label* const count = Label::create(progress, numbers.fontFile, static_cast<float>(numbers.size), box,
                                       engine::HorizontalAlignment::Right, engine::VerticalAlignment::Center);
    count->setColor(numbers.color);
    count->setAnchorPoint({0, 0.5f});
    // The box is placed by its left edge, so its right edge, where the text ends, lies 10 adjusted
    // units inside the row.
    count->setPosition(size.width - box.width - adjusted(10), 0.75f * size.height);
    row->addChild(count);
}

void CTaskDetailLayer::updateProgress(float)
{
    // While closing, or when the story has no progress any more, the rows stay as they are.
    if (willBeClosed() || !CTaskService::instance()->getStory(m_storyId))
        return;
    // Only a row that was drawn has an entry in m_shownCounts, so hidden rows are passed over.
    // Rows whose count is unchanged aren't rebuilt, which keeps their buttons in place.
    for (int i = 0; i < static_cast<int>(m_rows.size()); ++i)
        if (const auto shown = m_shownCounts.find(i); shown != m_shownCounts.end() && shown->second != getCollected(i))
            setupSubTask(i, m_rows[static_cast<size_t>(i)], false);
}

void CTaskDetailLayer::addRowButtons(int index, SubTaskData& subTask, int collected, std::string& progressText)
{
    constexpr int zOrder = 5;
    constexpr float gap = 8;
    constexpr int lengthOfText = 32;
    Node* const row = m_rows[static_cast<size_t>(index)];
    const Size& size = row->getContentSize();
    std::vector<MenuItemSprite*> buttons;
    // Makes the buttons that suit the subtask and writes the progress text, which setupSubTask()
    // shows afterwards.
    CTaskUtil::addMenuItemForSubTask(buttons, &subTask, collected, progressText, lengthOfText,
                                     {this, &CTaskDetailLayer::onSubTaskMenuPressed});
    engine::Menu* const menu = engine::Menu::create();
    for (MenuItemSprite* const button : buttons)
    {
        // The index itself is stored in the pointer. It is no address and must not be followed or
        // freed.
        button->setUserData(reinterpret_cast<void*>(static_cast<intptr_t>(index)));
        // Only the height is fitted, to 43 percent of the row: a button 86 high in a row of 100
        // gets 0.5. The width keeps its scale.
        button->setScaleY(0.43f * size.height / button->getContentSize().height);
        menu->addChild(button, zOrder);
    }
    menu->alignItemsHorizontally(gap);
    // The position is the middle of the menu, so two or more buttons need it further left to stay
    // inside the row.
    menu->setPosition((buttons.size() > 1 ? 0.67f : 0.84f) * size.width, 0.2f * size.height);
    menu->setVisible(!m_isComeBack);
    row->addChild(menu, 0, RowMenu + index);
    // The first button of the first open row is kept for the guide's hand. Later rows don't
    // replace it.
    if (!m_guideTarget && !buttons.empty() && CGuideService::isNoviceTask(m_id))
        m_guideTarget = buttons.front();
}

void CTaskDetailLayer::addIcon(const char* path, int index)
{
    constexpr int zOrder = 5;
    SubTaskData* const subTask = getSubTask(index);
    // internetImageReady() goes through all subtasks, and there may be more of them than rows.
    if (!subTask || index >= static_cast<int>(m_rows.size()))
        return;
    Node* const row = m_rows[static_cast<size_t>(index)];
    const Point place(0.08f * row->getContentSize().width, 0.5f * row->getContentSize().height);
    Sprite* const icon = CImageHelper::spriteByContext(path, 0.5f, false);
    // No picture yet. The sign stays until this method is called again with a path that can be
    // loaded.
    if (!icon)
    {
        FX::addWaittingAnimation(row, place.x, place.y);
        return;
    }
    // Both the sign and an earlier icon go first, so a picture that arrives twice leaves one icon.
    FX::delWaittingAnimation(row);
    row->removeChildByTag(rowIconTag);
    icon->setPosition(place);
    row->addChild(icon, zOrder, rowIconTag);

    const char* const filter = subTask->getFilter();
    // A filter that doesn't start with a number gives 0, "size_x" for example. It can then have
    // tips only as a special filter, while a positive number is taken as an item.
    const int item = std::atoi(filter);
    const bool hasTips = item > 0 ? TapTipsUtil::tryAddMessageTipsIcon(icon, item)
                                  : isSpecialFilter(filter) && TapTipsUtil::addMessageTipsIcon(icon);
    // An empty child that marks the row by its tag. It is added once, even if the icon is
    // replaced.
    if (hasTips && !row->childByTag(rowHasTipsTag))
        row->addChild(Node::create(), 0, rowHasTipsTag);
}

bool CTaskDetailLayer::isSpecialFilter(const char* filter)
{
    // This rests on the order of the enum: the types listed after IconType_Item are the special
    // ones.
    return IconNodeUtil::getIconType(filter) > IconType_Item;
}

void CTaskDetailLayer::internetImageReady(const char* path, const char* name, const char*)
{
    const TaskData* const story = getCurrTask();
    if (!path || !name || !story)
        return;
    // Several subtasks may use the same picture, so the loop goes on after a match. It ends at the
    // first index without a subtask.
    for (int i = 0; const SubTaskData* const subTask = getSubTask(i); ++i)
        if (std::string_view(subTask->getIconUrl()) == name)
            addIcon(path, i);
    // The rewards of these stories aren't matched with pictures here.
    if (story->isTimeMachineStory() || story->isStarrySkyStory())
        return;
    // The picture's name starts with the item's id: "1234.png" reads as 1234. A name without a
    // number reads as 0, which the first test rules out.
    for (size_t i = 0; i < m_specialRewards.size(); ++i)
        if (m_specialRewards[i].rewardItemId > 0 && m_specialRewards[i].rewardItemId == std::atoi(name))
            updateRewardIcon(static_cast<int>(i));
}

// Buttons

void CTaskDetailLayer::addGuideHand()
{
    // Taken and cleared in one go, so the hand appears once for each button kept.
    Node* const button = m_guideTarget;
    m_guideTarget = nullptr;
    if (!button)
        return;
    const Size& size = button->getContentSize();
    // The button sits in a menu inside a row, so its place goes through world space to reach the
    // panel's own space. The point lies near the lower edge of the button.
    const Point place = button->convertToWorldSpace({0.5f * size.width, 0.2f * size.height});
    GameUtil::showArrowToObject(getPanel(), getPanel()->convertToNodeSpace(place), true);
}

void CTaskDetailLayer::onMenuPressed(engine::Object* sender)
{
    // A press during the closing must not start a second action, such as an answer to a come-back
    // story.
    if (m_isClosed || willBeClosed())
        return;
    playClick();
    switch (static_cast<Node*>(sender)->getTag())
    {
    case Ok:
    case OtherOk:
        return onMenuItemOk();
    case Drop:
        return dropCBTask();
    case Start:
        return insertCBTask();
    default:
        return;
    }
}

void CTaskDetailLayer::onMenuItemOk()
{
    // Only the stories of the novice guide are tracked here.
    if (CGuideService::isNoviceTask(m_id))
        getApp()->getTrackingService()->fire(("Tutorial " + m_storyId + " , mission_id_ok").c_str(), 1);
    runClose();
}

void CTaskDetailLayer::dropCBTask()
{
    constexpr int zOrder = 100;
    // The answer comes back through clickedButtonAtIndex(), which knows this question by its tag.
    QMAlertWindow* const question =
        QMAlertWindow::create(Zentik::localized("come_back_drop_confirm"), this, "OK", "cancel");
    addChild(question, zOrder, DropQuestion);
}

void CTaskDetailLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Cancel and the windows with other tags change nothing, and the panel stays open.
    if (window && window->getTag() == DropQuestion && index == AlertButtonOk)
        onDropCBTask();
}

void CTaskDetailLayer::insertCBTask()
{
    answerComeBackStory("onAcceptTask", "appendComebackStory");
}

void CTaskDetailLayer::onDropCBTask()
{
    answerComeBackStory("onDropTask", "dropComebackStory");
}

// Both answers take this path: the script hears of it first, then the action is saved and posted.
// The panel goes at once through close(), without the "close" sequence.
void CTaskDetailLayer::answerComeBackStory(const char* function, const char* method)
{
    CLuaHelper::executeGlobalFunction("come_back/controller.lua", function, {m_id});
    QMGameStateController* const server = QMGameStateController::instance();
    // Saved before postActions(), so that the posting can include it.
    saveFarmAction(method, {{"story_id", m_storyId}});
    server->postActions(true);
    close();
}

// Skipping a subtask

int CTaskDetailLayer::RCSkipSubTask(int index)
{
    const SubTaskData* const subTask = getSubTask(index);
    const bool isRunning = CTaskService::instance()->getStory(m_storyId);
    // A missing subtask and a story without progress also give 0, so 0 doesn't by itself mean that
    // skipping costs nothing.
    return subTask && isRunning ? CTaskUtil::getPriceToSkip(*subTask, getCollected(index)) : 0;
}

void CTaskDetailLayer::skipSubtask()
{
    const int index = m_pressedSubTask;
    CTaskService* const tasks = CTaskService::instance();
    // Looked up afresh, since the story may have ended since the button was pressed.
    StoryData* const story = tasks->getStory(m_storyId);
    SubTaskData* const subTask = getSubTask(index);
    if (!story || !subTask)
        return;
    // It may have been done while the player was asked.
    if (getCollected(index) >= subTask->getTotal())
        return setupSubTask(index, m_rows[static_cast<size_t>(index)], false);
    // Wraps the story's progress for the request, so it must not outlive the story.
    CStoryDataSubTaskProgressHandler progress(story);
    int cost = 0;
    bool isStoryFinished = false;
    // The request fills in the cost and whether the story is now finished. The cost is needed
    // either way: for the shortage when refused, for the spent amount when done.
    if (!tasks->requestSkipTaskWithRP(&progress, subTask, m_storyId, cost, isStoryFinished))
        return GameScene::sharedInstance()->showShortage(cost, kPropertyRc);
    Node* const row = m_rows[static_cast<size_t>(index)];
    // A finished story needs no new row. Otherwise the row is redrawn and shows the subtask's new
    // state.
    setupSubTask(index, row, isStoryFinished);
    QMAnimation::showSpent(getSpentText({kPropertyRc, cost}), getAnimationPos(index));
}

Point CTaskDetailLayer::getAnimationPos(int index) const
{
    const auto found = m_pressedPoints.find(index);
    // A row without a noted point gives (0, 0).
    return found == m_pressedPoints.end() ? Point() : found->second;
}

// Touches: icons tell about themselves

bool CTaskDetailLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_isTouchMoved = false;
    m_lastTouch = touch->getLocation();
    return true;
}

void CTaskDetailLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_isTouchMoved = true;
}

void CTaskDetailLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    Node* const phases = m_nodes.get("tlMissionNode");
    // A hidden node still has its area, so a touch that ends there is dropped here before it can
    // show any tips.
    if (m_isTouchMoved || (phases && !phases->isVisible() && containsTouchLocation(touch, phases)))
        return;
    m_lastTouch = touch->getLocation();
    // The rows are asked first. The mission's part gets the touch only if no row had a tip to
    // show.
    if (!showTipsOfRow(touch))
        touchMission(touch);
}

// Nothing to undo, as the next ccTouchBegan() sets the state anew.
void CTaskDetailLayer::ccTouchCancelled(engine::Touch*, engine::Event*) {}
