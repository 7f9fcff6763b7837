/*
 * Shows a finished story with its closing text, its character and its rewards, and pays them.
 * init() loads the layout, and setTask() then fills its nodes and pays within initRewardView(). To
 * close, onMenuItemClose() starts the rewards' flights and the "close" sequence, whose end calls
 * close(). That takes the panel away and may open another one for the mission's reward. The flags
 * m_canClose, m_isClosing and m_isClosed keep these steps from running too early or twice.
 */
#include "Game/Progress/Stories/UI/CTaskCompleteLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/CTaskUtil.h"
#include "Game/Progress/Stories/Mission/CTLMissionCompleteLayer.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Mission/CTLMissionTableLayer.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CCompleteLayerRewardCell.h"
#include "Game/Progress/Stories/UI/CRewardAnimationManager.h"
#include "Game/Progress/Stories/UI/StoryNpc.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Scroll/CPageScrollView.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNodeUtil.h"

#include <algorithm>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
// The tags onMenuPressed() acts on. The arrows bring theirs from the layout, while initButtons()
// may set that of shareBtn.
enum Button
{
    Close = 0,
    OtherClose = 1,
    PreviousPage = 2,
    NextPage = 3
};
constexpr int rewardsOnPage = 4;
constexpr const char* panelName = "CTaskCompleteLayer";

constexpr int storyWithHudHand = 90002;
constexpr int hudHandTag = 55;

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

const CTLMissionContext& missions()
{
    return *controllers()->getTLMissionController()->getContext();
}

/// Where the character stands, as parts of its room.
Point getPlaceOfNpc(int npc)
{
    switch (npc)
    {
    case StoryNpcGirl:
    case StoryNpcDad:
    case StoryNpcGrandpa:
        return {0.8f, 0.7f};
    case StoryNpcOfMission:
        return {0.5f, 0.55f};
    case StoryNpcGrandma:
        return {0.5f, 0.5f};
    case StoryNpcMom:
        return {0.9f, 0.5f};
    default:
        return {0.8f, 0.5f};
    }
}

/// The lesson that ends with this story had hidden them.
void showHudButtons(HUDLayer& hud)
{
    hud.removeChildByTag(hudHandTag, true);
    hud.setOnlineGiftVisible(true);
    hud.setStoreBtnVisible(true);
    hud.setTaskBtnVisible(true);
    hud.setMenuBtnVisible(true);
    hud.setShopBtnVisible(true);
    hud.setToolsBtnVisible(true);
    hud.setRightBtnsVisible(true);
    hud.setBatchProductVisible(true);
}
}

CTaskCompleteLayer* CTaskCompleteLayer::create()
{
    return engine::make<CTaskCompleteLayer>();
}

CTaskCompleteLayer::CTaskCompleteLayer() = default;

CTaskCompleteLayer::~CTaskCompleteLayer() = default;

bool CTaskCompleteLayer::init()
{
    constexpr engine::Color3B titleStroke{210, 64, 35};
    constexpr int titleSize = 18;
    if (!CPanel::init())
        return false;
    engine::AnimationManager* animations = nullptr;
    // While the layout loads, its nodes arrive in onAssignCCBMemberVariable(), so m_nodes can be
    // used from here on.
    Node* const root = getApp()->getLayoutManager()->loadCCBILayoutFromCache("complete.ccbi", this, &animations, true);
    if (!root || !animations)
        return false;
    m_animations = animations;
    const Size& window = engine::Director::instance()->getWindowSize();
    root->setPosition(0.5f * window.width, 0.5f * window.height);
    addChild(root);

    CFontManager::fontConfig font = fonts().getPanelTitleFont(titleSize, false);
    font.color = {255, 255, 255};
    if (Label* const title = addCaption(m_nodes.get("titleNode"), Zentik::localized("mission_panel_title"), font))
        title->enableStroke(titleStroke, 2);
    addCaption(m_nodes.get("rewardNode"), Zentik::localized("mission_panel_reward"), fonts().getBodyTextFont(false));
    return true;
}

bool CTaskCompleteLayer::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler CTaskCompleteLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    if (std::string_view(name) != "menuCallback")
        return {};
    return {this, &CTaskCompleteLayer::onMenuPressed};
}

// What it shows

void CTaskCompleteLayer::setTask(int storyId, const char*)
{
    TaskData* const story = CTaskService::instance()->getStoryData(storyId);
    // The same story is refused a second time, because going on would pay its reward again.
    if (!story || storyId == m_storyId)
    {
        engine::reportAssertion("Game/Progress/Stories/UI/CTaskCompleteLayer", __func__, __LINE__, "no story to show");
        return;
    }
    m_storyId = storyId;
    // Kept until close(), which opens the mission's panel by it. A limited story that is also a
    // collect story gets none.
    m_hasMissionReward =
        story->specialRewardsData && missions().isLimitedStory(storyId) && !missions().isCollectStory(storyId);
    constexpr int nameSize = 15;
    CFontManager::fontConfig nameFont = fonts().getPanelTitleFont(nameSize, false);
    nameFont.color = {137, 34, 17};
    // The results' title goes before the story's own one.
    addCaption(m_nodes.get("nameNode"), story->resultsData ? story->resultsData->getTitle() : story->getTitle(),
               nameFont);
    addCaption(m_nodes.get("descNode"), getClosingText(*story), fonts().getBodyTextFont(false));
    // Must come before initRewardView(): this hides both arrows, and updateArrows() shows them
    // again where there are pages to turn.
    initButtons(*story);
    initNpc(story);
    initRewardView(story);
}

std::string CTaskCompleteLayer::getClosingText(const TaskData& story) const
{
    // There may be no mission for this story, and then it isn't brief unless it is a time machine
    // story.
    const CTLMissionData* const mission = missions().getLimiteStory(m_storyId);
    // A time machine story is judged by the start id of the time machine, not by its own id. Any
    // other story goes by its mission's flag.
    const bool isBrief =
        story.isTimeMachineStory()
            ? CTaskUtil::shouldTMTaskUseNewPanel(CTaskService::instance()->getTimeMachineStoryStartId())
            : mission && mission->getUseNewPanel();
    if (isBrief)
        return Zentik::localized("asd_mission_done");
    return story.resultsData ? story.resultsData->getDescription() : "";
}

void CTaskCompleteLayer::initButtons(const TaskData& story)
{
    auto* const done = m_nodes.get<MenuItemSprite>("shareBtn");
    CTaskUtil::setCaption(done, "OK");
    const bool isShared = story.rewardsData && story.rewardsData->getWillShare();
    // The button closes the panel unless the story is to be shared and no guide runs. In that one
    // case it keeps the tag from the layout. A shared story in guide mode gets Close as well.
    if (done && !(isShared && !CGuideService::instance()->isInGuideMode()))
        done->setTag(Close);
    for (const char* const name : {"leftBtn", "rightBtn"})
        if (auto* const arrow = m_nodes.get<MenuItemSprite>(name))
        {
            CTaskUtil::setCaption(arrow, "");
            arrow->setVisible(false);
        }
}

void CTaskCompleteLayer::initNpc(TaskData* story)
{
    Node* const room = m_nodes.get("npcNode");
    if (!room)
        return;
    const int npc = story->getNPC();
    Point place = getPlaceOfNpc(npc);
    Node* figure = nullptr;
    // The picture of a mission's character comes from a path found for the story. Without a path
    // or a sprite a blank frame takes its place, so the jumping boy doesn't appear here.
    if (npc == StoryNpcOfMission)
    {
        const std::string path = findNpcPictureOfMission(*story);
        figure = path.empty() ? nullptr : Sprite::create(path);
        if (!figure)
            figure = getApp()->getTextureManager()->spriteWithFrameNameSafe("blank.png");
    }
    else if (!(figure = createStoryNpc(npc)))
    {
        // Stands in for a character that has no figure of its own, and stands further to the right
        // than the place looked up above.
        figure = FX::createBoyJump();
        place.x = 0.9f;
    }
    if (!figure)
        return;
    // The place is a part of the room: {0.8, 0.7} in a room of 200 by 100 gives (160, 70).
    figure->setPosition(place.x * room->getContentSize().width, place.y * room->getContentSize().height);
    room->addChild(figure);
}

void CTaskCompleteLayer::initRewardView(TaskData* story)
{
    RewardsData* const rewards = story->rewardsData.get();
    Node* const area = m_nodes.get("scrollNode");
    // Paid when the panel is filled, not when it closes, and before any return below. So the
    // reward is paid even if nothing can be drawn.
    if (rewards)
        rewards->addRewards();
    std::vector<IconData> icons;
    IconNodeUtil::getIconData(rewards, icons);
    engine::Ref<engine::Array> cells = engine::Array::create();
    // An icon without a type gives no cell, so there may be fewer cells than icons. The counts
    // below must come from the cells.
    for (const IconData& icon : icons)
        if (auto* const cell =
                area ? CCompleteLayerRewardCell::create(icon.type, icon.count, area->getContentSize(), icon.id)
                     : nullptr)
            cells->addObject(cell);
    // Cells are made only with an area, so after this test the area is known to exist.
    if (cells->count() == 0)
    {
        if (Node* const caption = m_nodes.get("rewardNode"))
            caption->setVisible(false);
        return;
    }
    m_cells = cells;

    const Size size = area->getContentSize();
    const int count = cells->count();
    // Rounds up: 4 rewards give (4 + 3) / 4 = 1 page, 5 give 2.
    const int pages = (count + rewardsOnPage - 1) / rewardsOnPage;
    // Up to four rewards share the whole width, so 3 take a third each. With 5 each takes a
    // quarter, and the fifth stands at 4.5 quarters, in the first place of the second page.
    const float cellWidth = size.width / static_cast<float>(std::min(count, rewardsOnPage));
    CPageScrollView* const view = CPageScrollView::create();
    view->setDelegate(this);
    view->setDirection(engine::ScrollDirection::Horizontal);
    view->setViewSize(size);
    view->setPageWidth(size.width);
    view->setTouchEnabled(pages > 1);
    for (int i = 0; i < count; ++i)
    {
        auto* const cell = static_cast<Node*>(cells->objectAtIndex(i));
        cell->setPosition((static_cast<float>(i) + 0.5f) * cellWidth, 0.5f * size.height);
        view->addChild(cell);
    }
    // Whole pages, even if the last is partly filled, so that it can be scrolled fully into view.
    view->setContentSize({size.width * static_cast<float>(pages), size.height});
    view->setPageNum(pages);
    area->addChild(view);
    m_pages = view;
    view->setCurrPage(0, false);
    updateArrows();
}

void CTaskCompleteLayer::updateArrows()
{
    if (!m_pages)
        return;
    // Pages count from 0. Of two pages, page 0 shows the right arrow and page 1 the left one. A
    // single page shows neither.
    const int page = m_pages->getCurrPage();
    if (Node* const left = m_nodes.get("leftBtn"))
        left->setVisible(page > 0);
    if (Node* const right = m_nodes.get("rightBtn"))
        right->setVisible(page < m_pages->getPageNum() - 1);
}

// A drag turns pages without the buttons, so the arrows follow the scrolling too.
void CTaskCompleteLayer::scrollViewDidScroll(engine::ScrollView*)
{
    updateArrows();
}

// On and off the stage

void CTaskCompleteLayer::onEnter()
{
    getApp()->getAudioService()->playEffect("completeMission.mp3");
    CPanel::onEnter();
    // Touches are taken from the scheduler's next step on, not within onEnter(), and guide mode is
    // looked up at that time.
    scheduleOnce({this, &CTaskCompleteLayer::registerForTouches}, 0);
    m_animations->setDelegate(this);
}

void CTaskCompleteLayer::registerForTouches(float)
{
    // During a guide the touches also reach others. Otherwise this panel keeps them to itself.
    const bool swallows = !CGuideService::instance()->isInGuideMode();
    startTouches(this, swallows);
}

void CTaskCompleteLayer::onExit()
{
    stopTouches(this);
    FX::releaseBoyResource();
    CTLMissionTableLayer::releaseTLMissionPlist();
    m_animations->setDelegate(nullptr);
    CPanel::onExit();
    HUDLayer* const hud = hudOnScreen();
    // Done on leaving the stage, so it doesn't matter which way the panel was closed.
    if (m_storyId == storyWithHudHand && hud)
        showHudButtons(*hud);
}

void CTaskCompleteLayer::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == "close")
        return close();
    // The opening may end after the player has chosen to close. Starting "idle" then would replace
    // the "close" sequence, whose end is what calls close().
    if (m_isClosing)
        return;
    // Reached when a sequence other than "close" ends, first of all the opening. From now on a tap
    // anywhere may close the panel.
    m_canClose = true;
    m_animations->runAnimationsForSequenceNamed("idle");
}

bool CTaskCompleteLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

void CTaskCompleteLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    // A drag only turns the pages.
    if (m_canClose && !(m_pages && m_pages->isTouchMove()))
        onMenuItemClose(nullptr);
}

// Unlike a tap, the back key doesn't wait for m_canClose.
bool CTaskCompleteLayer::respondToBackBtn()
{
    onMenuItemClose(nullptr);
    return true;
}

void CTaskCompleteLayer::onMenuPressed(engine::Object* sender)
{
    if (m_isClosing)
        return;
    playClick();
    switch (static_cast<Node*>(sender)->getTag())
    {
    case Close:
    case OtherClose:
        return onMenuItemClose(sender);
    case PreviousPage:
        // updateArrows() shows an arrow only when m_pages is set, so a press on one finds the
        // pages there.
        m_pages->prePage();
        return updateArrows();
    case NextPage:
        m_pages->nextPage();
        return updateArrows();
    default:
        return;
    }
}

void CTaskCompleteLayer::onMenuItemClose(engine::Object*)
{
    if (m_isClosing)
        return;
    // Set before the sequence starts, because completedAnimationSequenceNamed() relies on it.
    m_isClosing = true;
    getApp()->getTrackingService()->fire(("mission_ok_" + std::to_string(m_storyId)).c_str(), 1);
    willClose();
    CTaskService* const tasks = CTaskService::instance();
    const TaskData* const story = tasks->getStoryData(m_storyId);
    // Only the answer 1 asks for the gallery, which happens while this panel is still closing.
    if (story && story->isTimeMachineStory() && tasks->isLastTaskInStageOfTimemachine(m_storyId) == 1)
        tasks->popGalleryLayerWithTimeMachineShowing();
}

void CTaskCompleteLayer::willClose(float)
{
    // Comes first, as the starting points are taken from the area while the panel still stands in
    // its place.
    playRewardAnimation();
    m_animations->runAnimationsForSequenceNamed("close");
}

void CTaskCompleteLayer::playRewardAnimation()
{
    const Node* const area = m_nodes.get("scrollNode");
    if (!area || !m_cells)
        return;
    const Size& size = area->getContentSize();
    const int first = std::min(rewardsOnPage, m_cells->count());
    std::vector<Point> points;
    // The same places the cells have on the first page, in world space: 3 rewards on a width of
    // 300 give x = 50, 150 and 250. They don't depend on the page in view.
    for (int i = 0; i < first; ++i)
        points.push_back(area->convertToWorldSpace(
            {(static_cast<float>(i) + 0.5f) * size.width / static_cast<float>(first), 0.5f * size.height}));
    // The rewards of all later pages start from the middle of the area.
    const Point middle = area->convertToWorldSpace({0.5f * size.width, 0.5f * size.height});
    // m_cells is set only when it has a cell, so create() doesn't return null here.
    CRewardAnimationManager::create(points, middle, m_cells.get())->playRewardAnimation();
}

void CTaskCompleteLayer::close()
{
    if (m_isClosed)
        return;
    m_isClosed = true;
    // Leaving the queue or the parent may drop the last reference, and members are still read
    // below. This one keeps the panel alive to the end of the method.
    const engine::Ref<CTaskCompleteLayer> alive(this);
    GameScene* const scene = GameScene::sharedInstance();
    // The panel need not have been registered under this name, so that is asked first.
    if (scene->hasLayer(panelName))
        scene->unregisterLayer(panelName);
    // Must match the way the panel was shown. Popping the queue for a panel that isn't in it would
    // touch another one's entry.
    if (m_showInQueue)
        controllers()->getNodeQueueManager()->popNodeFromQueue(true);
    else
        removeFromParent();
    showMissionReward();
    if (CTaskGuideLayer::isInProgress(TaskGuideNeighborFertilize))
        CTaskGuideLayer::instance()->updateToNextStep(nullptr);
}

/// The end of a phase has a special reward, with a panel of its own.
void CTaskCompleteLayer::showMissionReward()
{
    if (CTLMissionCompleteLayer* const panel =
            m_hasMissionReward ? CTLMissionCompleteLayer::create(m_storyId) : nullptr)
        GameScene::sharedInstance()->showPanel(panel, "CTLMissionCompleteLayer");
}
