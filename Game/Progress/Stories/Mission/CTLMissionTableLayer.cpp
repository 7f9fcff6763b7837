/*
 * Shows the mission that stands behind its own button: up to four subtasks with their progress and
 * skip prices, the rewards and a countdown. init picks the mission and keeps the id of its first
 * story; the other methods use that id to ask CTaskService for data and progress afresh. A
 * one-second timer redraws counts that have changed, finished downloads redraw the pictures, and
 * CTLMissionController pushes in the time left. Claiming the reward removes the running story,
 * after which the timer and the downloads leave the panel as it is.
 */
#include "Game/Progress/Stories/Mission/CTLMissionTableLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Guides/CCollectStoryGuide.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Progress/Stories/CStoryDataSubTaskProgressHandler.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/CTaskUtil.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Progress/Stories/UI/StoryNpc.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Animation/FlyExplosion.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Tip/HudTip.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdio>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int behindItsOwnButton = 1; ///< where the collect mission stands
// A story with fewer subtasks leaves the remaining places hidden.
constexpr int subTaskCount = 4;
constexpr int downloadPriority = 3;
constexpr const char* sheet = "TLMission.plist";

enum Tag
{
    Container = 0,
    TitleHolder = 1, ///< of the container's children, as the others
    DescriptionHolder = 2,
    CountdownHolder = 8,
    RedBanner = 9,
    BesideTwoRewards = 10,
    RewardHolder = 11,
    RewardButton = 31,
    MenuTag = 32,
    Banner = 1001,
    FirstDigit = 21,
    FirstSubTask = 110, ///< each has ten numbers
    FirstSkipButton = 12
};
// Offsets within the ten tags of a subtask, so a further part has to stay below 10.
enum Part
{
    TaskPicture = 1,
    ProductPicture = 2,
    Progress = 3,
    DoneMark = 4,
    SkipHolder = 5,
    ShownUntilDone = 6
};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

Sprite* createFromSheet(const char* frame)
{
    // The sheet is loaded before the frame is asked for, so these pictures don't depend on init
    // having loaded it.
    getApp()->getTextureManager()->loadTextureSheet(sheet);
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(frame);
}

/// Where a product comes from; 0 for what isn't told.
struct Origin
{
    int producer = 0;
    int product = 0;
};

Origin findOrigin(const SubTaskData& subTask)
{
    Origin origin;
    // Reading stops at the first mismatch and leaves the rest at 0. "producer:12,product:34" gives
    // both numbers, "producer:12" gives no product, and text that starts with "product:" gives
    // neither.
    std::sscanf(subTask.getProperties(), "producer:%d,product:%d", &origin.producer, &origin.product);
    return origin;
}
}

CTLMissionTableLayer* CTLMissionTableLayer::create()
{
    return engine::make<CTLMissionTableLayer>();
}

CTLMissionTableLayer::CTLMissionTableLayer() : CBaseLayer("CTLMissionTableLayer") {}

CTLMissionTableLayer::~CTLMissionTableLayer()
{
    releaseTLMissionPlist();
}

void CTLMissionTableLayer::releaseTLMissionPlist()
{
    getApp()->getTextureManager()->unloadTextureSheet("TLMission");
}

Sprite* CTLMissionTableLayer::createTLMissionNPC()
{
    return createFromSheet("easterimage_2.png");
}

Sprite* CTLMissionTableLayer::createTLMissionDecorate()
{
    return createFromSheet("easterimage_1.png");
}

// What it is about

/// The mission that has a button of its own, and runs.
bool CTLMissionTableLayer::findStory()
{
    for (engine::Object* const object : *controllers()->getTLMissionController()->getContext()->getTLMissionDataList())
    {
        const auto* const mission = static_cast<CTLMissionData*>(object);
        if (mission->getStoryPosition() != behindItsOwnButton)
            continue;
        m_storyId = std::to_string(mission->getStartId());
        // The first mission with a button decides, even if the answer is false. Both halves are
        // needed: the progress to count with, and the data because getSubTask, readRewards and
        // addTexts use it without a null check.
        return CTaskService::instance()->getStoryData(m_storyId) && CTaskService::instance()->getStory(m_storyId);
    }
    return false;
}

SubTaskData* CTLMissionTableLayer::getSubTask(int index) const
{
    // Needs a findStory that succeeded. Callers keep negative indexes out, as the cast would turn
    // them into huge ones, and they test the result for null.
    return CTaskService::instance()->getStoryData(m_storyId)->getSubTaskData(static_cast<unsigned>(index));
}

int CTLMissionTableLayer::getCollected(int index) const
{
    const StoryData* const story = CTaskService::instance()->getStory(m_storyId);
    // Subtasks count from 0 here but from 1 in StoryData, so index 0 reads place 1. Once the
    // reward is claimed the story is gone and the answer is 0.
    return story ? story->getCollected(index + 1) : 0;
}

bool CTLMissionTableLayer::isComplete() const
{
    // A place without a subtask doesn't hold the mission up. With 3 of 3 and 2 of 5 the answer is
    // false; with 3 of 3 and 6 of 5 it is true.
    for (int i = 0; i < subTaskCount; ++i)
        if (const SubTaskData* const subTask = getSubTask(i); subTask && getCollected(i) < subTask->getTotal())
            return false;
    return true;
}

/// One or two items, as "id:1", and after them their pictures, if any.
void CTLMissionTableLayer::readRewards()
{
    const RewardsData* const rewards = CTaskService::instance()->getStoryData(m_storyId)->rewardsData.get();
    std::vector<std::string> pictures;
    // "101:1,102:1,a,b" gives reward 101 with picture a and reward 102 with picture b. The number
    // after the colon helps to tell a reward from a picture and isn't kept.
    for (const std::string& part : GameUtil::split(rewards ? rewards->getStringValue("items") : "", ','))
    {
        int id = 0;
        int count = 0;
        if (std::sscanf(part.c_str(), "%d:%d", &id, &count) == 2)
            m_rewards.push_back({id, {}, {}});
        else
            pictures.push_back(part);
    }
    // Pairs them by position. Surplus pictures are ignored, and a reward without one falls back to
    // the icon of its item.
    for (size_t i = 0; i < std::min(pictures.size(), m_rewards.size()); ++i)
        m_rewards[i].picture = pictures[i];
}

int CTLMissionTableLayer::getRewardsCount() const
{
    return static_cast<int>(m_rewards.size());
}

// What it shows

bool CTLMissionTableLayer::init()
{
    if (!Layer::init() || !findStory())
        return false;
    readRewards();
    addMask();
    // Closing goes through onMenuItemClose, which plays the closing animation before the panel is
    // removed.
    getMask()->setIsCloseButtonEnabled(false);
    loadTextureSheet(sheet);
    Node* const root = addPanelLayout(*this, "collect_mission.ccbi", m_animations);
    m_container = root ? root->childByTag(Container) : nullptr;
    // The later methods use m_container without a null check, so init has to fail without it.
    if (!m_container)
        return false;
    setPanel(root);
    // The guide is made once but not added yet. Having this panel as its parent is what marks it
    // as open.
    m_guide = CCollectStoryGuide::create();
    addTexts();
    for (int i = 0; i < subTaskCount; ++i)
        setupSubTask(i);
    setupRewards();
    // This just ties the digits to their nodes; the time itself comes with the controller's calls
    // to updateRemainTimeUI.
    m_countdown.setPlaces(m_container->childByTag(CountdownHolder), FirstDigit);
    const TaskData* const story = CTaskService::instance()->getStoryData(m_storyId);
    GameUtil::addLimitTaskBannerAsync(m_container->childByTag(Banner), findFirstStoryOfMission(*story));
    return true;
}

void CTLMissionTableLayer::addTexts()
{
    constexpr int titleSize = 25;
    constexpr int bannerSize = 16;
    const TaskData* const story = CTaskService::instance()->getStoryData(m_storyId);
    if (Node* const holder = m_container->childByTag(TitleHolder))
    {
        Node* const title =
            FX::createTitleStrokeFx(holder, story->getTitle(), fonts().getPanelTitleFont(titleSize, false),
                                    fonts().getPanelTitleFont(titleSize, true));
        title->setPosition(0.5f * holder->getContentSize().width, 0.3f * holder->getContentSize().height);
        holder->addChild(title);
    }
    // Kept in a member because swapDescription later moves it away and changes its text.
    m_description =
        addCaption(m_container->childByTag(DescriptionHolder), story->getDescription(), fonts().getBodyTextFont(true));
    if (m_description)
        m_description->setPositionY(0.25f * m_description->getParent()->getContentSize().height);
    addCaption(m_container->childByTag(RedBanner), Zentik::localized("special_mission_reward"),
               fonts().getTabTitleFont(bannerSize));
}

Node* CTLMissionTableLayer::getPart(int index, int part) const
{
    // Subtask 2 has the base tag 110 + 20 = 130, and its progress is the child with tag 133. A
    // missing node gives null, so callers have to check.
    const int base = FirstSubTask + 10 * index;
    const Node* const node = m_container->childByTag(base);
    return node ? node->childByTag(base + part) : nullptr;
}

Node* CTLMissionTableLayer::showPicture(Node* holder, const char* path, float factor)
{
    if (!holder)
        return nullptr;
    Sprite* const picture = CImageHelper::spriteByContext(path, factor);
    // A picture that can't be made yet is replaced by a waiting animation. internetImageReady
    // calls again after a download, and the clearing below then removes the animation.
    if (!picture)
        return FX::addWaittingAnimation(holder, middleOf(*holder).x, middleOf(*holder).y);
    // Leaves the picture as the only child of its holder; onRewardMenuPressed counts on that when
    // it takes child 0.
    holder->removeAllChildren();
    picture->setPosition(middleOf(*holder));
    holder->addChild(picture);
    return picture;
}

void CTLMissionTableLayer::setupSubTask(int index)
{
    constexpr float taskFactor = 0.5f;
    constexpr float productFactor = 0.35f;
    const SubTaskData* const subTask = getSubTask(index);
    // Runs from init and again after each download, so it must bear repeating. Places that the
    // story doesn't fill are hidden.
    if (Node* const node = m_container->childByTag(FirstSubTask + 10 * index))
        node->setVisible(subTask);
    if (!subTask)
        return;
    CQMResourceManager* const resources = getApp()->getResourceManager();
    showPicture(getPart(index, TaskPicture),
                resources->loadResourceForTaskIcon(subTask->getIconUrl(), downloadPriority), taskFactor);
    if (const int product = findOrigin(*subTask).product)
        showPicture(getPart(index, ProductPicture),
                    resources->loadResourceForItemIcon(product, true, "item", downloadPriority), productFactor);
    setCollectComplate(index);
}

void CTLMissionTableLayer::updateSubTask(int index)
{
    setCollectComplate(index);
}

void CTLMissionTableLayer::updateProgress(float)
{
    // With the story gone getCollected answers 0, so going on would set the counts back to zero
    // and hide the reward button.
    if (!CTaskService::instance()->getStory(m_storyId)) // its reward is taken
        return;
    for (int i = 0; i < subTaskCount; ++i)
        if (m_shownCounts[i] != getCollected(i))
            updateSubTask(i);
    showRewardMenu();
}

void CTLMissionTableLayer::setCollectComplate(int index)
{
    constexpr engine::Color3B openColor{85, 6, 0};
    constexpr engine::Color3B doneColor{6, 85, 0};
    const SubTaskData* const subTask = getSubTask(index);
    if (!subTask)
        return;
    // Keeps the count as it is, not cut to the total, because updateProgress compares it with the
    // plain count. For 7 of 5 it keeps 7 and shows 5/5; keeping 5 would redraw the subtask every
    // second.
    m_shownCounts[index] = getCollected(index);
    const int shown = std::min(getCollected(index), subTask->getTotal());
    const bool isDone = shown >= subTask->getTotal();
    if (Node* const holder = getPart(index, Progress))
    {
        CFontManager::fontConfig font = fonts().getStatNumberFont(10);
        font.color = isDone ? doneColor : openColor;
        // The old caption has to go first, or each change would lay another number over it.
        holder->removeAllChildren();
        addCaption(holder, std::to_string(shown) + '/' + std::to_string(subTask->getTotal()), font);
    }
    // The done mark is shown when the other two are hidden, and the reverse. The skip button sits
    // inside SkipHolder, so it vanishes with it.
    const std::pair<int, bool> marks[] = {{DoneMark, isDone}, {ShownUntilDone, !isDone}, {SkipHolder, !isDone}};
    for (const auto& [part, isVisible] : marks)
        if (Node* const node = getPart(index, part))
            node->setVisible(isVisible);

    const Node* const holder = getPart(index, SkipHolder);
    // Skip buttons have tags of their own inside the holder: for subtask 2 the holder is 135 and
    // the button 14. onPreSkipSubTask turns that tag back into the index.
    auto* const button = dynamic_cast<MenuItemSprite*>(holder ? holder->childByTag(FirstSkipButton + index) : nullptr);
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    // The price is worked out from the count shown, so it is written anew whenever the count
    // changes.
    const std::string price = std::to_string(CTaskUtil::getPriceToSkip(*subTask, shown));
    menuItemAddFontAndSelected(price.c_str(), font.fontFile, font.size, button, true, false);
}

void CTLMissionTableLayer::setupRewards()
{
    Node* const holder = m_container->childByTag(RewardHolder);
    if (!holder)
        return;
    const Size& size = holder->getContentSize();
    const bool isPair = m_rewards.size() > 1;
    // Fractions of the holder's size. In a holder of 200 by 100 a single reward stands at (100,
    // 50), and two stand at (50, 60) and (150, 40).
    const Point places[] = {isPair ? Point(0.25f, 0.6f) : Point(0.5f, 0.5f), {0.75f, 0.4f}};
    if (Node* const between = m_container->childByTag(BesideTwoRewards))
        between->setVisible(isPair);
    CQMResourceManager* const resources = getApp()->getResourceManager();
    // There are two places, so a further reward would get no icon; popTips and onRewardMenuPressed
    // allow for a null one.
    for (size_t i = 0; i < std::min(m_rewards.size(), std::size(places)); ++i)
    {
        Reward& reward = m_rewards[i];
        const char* const path = reward.picture.empty()
                                     ? resources->loadResourceForItemIcon(reward.itemId, true, "item", downloadPriority)
                                     : resources->loadResourceForTaskIcon(reward.picture.c_str(), downloadPriority);
        // The node is made on the first call and kept in the reward. Later calls, after downloads,
        // change just the picture in it, so icons don't pile up.
        Node* const place = reward.icon ? reward.icon.get() : Node::create();
        if (!reward.icon)
        {
            // A plain node has no size of its own. This one gives showPicture a middle to place
            // the picture in, and popTips an area to touch.
            place->setContentSize({0.4f * size.height, 0.4f * size.height});
            place->setAnchorPoint({0.5f, 0.5f});
            place->setPosition(places[i].x * size.width, places[i].y * size.height);
            holder->addChild(place);
            reward.icon = place;
        }
        showPicture(place, path, 0.5f);
    }
    showRewardMenu();
}

MenuItemSprite* CTLMissionTableLayer::getRewardButton() const
{
    const Node* const menu = m_container->childByTag(MenuTag);
    return dynamic_cast<MenuItemSprite*>(menu ? menu->childByTag(RewardButton) : nullptr);
}

void CTLMissionTableLayer::showRewardMenu()
{
    MenuItemSprite* const button = getRewardButton();
    if (!button)
        return;
    const bool isVisible = isComplete();
    // The caption and the pulse are set up just when the button turns visible. This runs every
    // second, and without the check each tick would add another endless action.
    if (isVisible && !button->isVisible())
    {
        const CFontManager::fontConfig font = fonts().getButtonFont(13);
        menuItemAddFontAndSelected("achieve_sub_button", font.fontFile, font.size, button, true, false);
        button->runAction(engine::RepeatForever::create(
            engine::Sequence::create({engine::ScaleTo::create(1, 1.2f), engine::ScaleTo::create(1, 0.9f)})));
    }
    button->setVisible(isVisible);
}

void CTLMissionTableLayer::updateRemainTimeUI(RemainTime time)
{
    m_countdown.show(time);
}

void CTLMissionTableLayer::internetImageReady(const char* path, const char*, const char*)
{
    // Once its reward is taken, the mission is over, and its progress gone.
    if (!path || !CTaskService::instance()->getStory(m_storyId))
        return;
    // The path isn't compared with the pictures in use; any finished download renews them all.
    for (int i = 0; i < subTaskCount; ++i)
        setupSubTask(i);
    setupRewards();
    // Guide icons matter while the guide is open; m_guideIndex still holds the subtask that it was
    // opened for.
    if (m_guide && m_guide->getParent() == this)
        addGuideIcons();
}

// On and off the stage

void CTLMissionTableLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CTLMissionTableLayer::internetImageReady);
    startTouches(this, false);
    // The delegate is set before "open" starts, as the end of that animation has to reach
    // completedAnimationSequenceNamed to go on to "idle".
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
    schedule({this, &CTLMissionTableLayer::updateProgress}, 1);
}

void CTLMissionTableLayer::onExit()
{
    // Also covers a panel that is taken off the stage without its closing animation, so a later
    // onMenuItemClose does nothing.
    setWillClosed();
    unschedule({this, &CTLMissionTableLayer::updateProgress});
    // Undoes what onEnter set up, so that neither animations, downloads nor touches call a panel
    // that has left the stage.
    m_animations->setDelegate(nullptr);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    stopTouches(this);
    CBaseLayer::onExit();
}

void CTLMissionTableLayer::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) == "open")
        m_animations->runAnimationsForSequenceNamed("idle");
    else if (std::string_view(name) == "close")
        removeFromParent();
}

void CTLMissionTableLayer::onMenuItemClose(engine::Object*)
{
    // The close button, goToProducer and the controller at the end of the mission can all come
    // here; a second call must not start the animation again.
    if (willBeClosed())
        return;
    setWillClosed();
    // The panel stays alive until "close" has played; completedAnimationSequenceNamed then removes
    // it.
    m_animations->runAnimationsForSequenceNamed("close");
    getMask()->willClose();
}

engine::MenuHandler CTLMissionTableLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    const std::string_view selector = name;
    if (selector == "onClosePanel")
        return {this, &CTLMissionTableLayer::onMenuItemClose};
    if (selector == "onMenuReward")
        return {this, &CTLMissionTableLayer::onRewardMenuPressed};
    // Matches by prefix, so the subtask buttons share one handler, which tells them apart by tag.
    if (selector.starts_with("onMenuRabit"))
        return {this, &CTLMissionTableLayer::onSubTaskMenuPressed};
    return {};
}

// Skipping a subtask

void CTLMissionTableLayer::onSubTaskMenuPressed(engine::Object* sender)
{
    playClick();
    onPreSkipSubTask(sender);
}

void CTLMissionTableLayer::onPreSkipSubTask(engine::Object* sender)
{
    auto* const button = static_cast<Node*>(sender);
    // A button with tag 14 stands for subtask 2. A tag below 12 gives a negative index and is
    // ignored.
    const int index = button->getTag() - FirstSkipButton;
    const SubTaskData* const subTask = index >= 0 ? getSubTask(index) : nullptr;
    if (!subTask)
        return;
    // The player may be asked before the skip goes on, so the index and the button's place on the
    // screen are kept for onSkipSubTask, which gets no arguments.
    m_skipIndex = index;
    m_skipPoint = button->convertToWorldSpaceAR({});
    RCConsumeReminder::instance()->showReminderIfNeeded(CTaskUtil::getPriceToSkip(*subTask, getCollected(index)),
                                                        {this, &CTLMissionTableLayer::onSkipSubTask});
}

void CTLMissionTableLayer::onSkipSubTask()
{
    CTaskService* const tasks = CTaskService::instance();
    StoryData* const story = tasks->getStory(m_storyId);
    SubTaskData* const subTask = m_skipIndex >= 0 ? getSubTask(m_skipIndex) : nullptr;
    // Looked up afresh, as the story may have ended between the question and the answer.
    if (!subTask || !story)
        return;
    // It may have been done while the player was asked.
    if (getCollected(m_skipIndex) >= subTask->getTotal())
        return updateProgress();
    CStoryDataSubTaskProgressHandler progress(story);
    int cost = 0;
    bool isStoryFinished = false;
    // The request fills in the cost. On success it is shown as spent at the button, and on failure
    // it goes into the notice of shortage; the subtask is then not redrawn.
    if (tasks->requestSkipTaskWithRP(&progress, subTask, m_storyId, cost, isStoryFinished))
    {
        updateSubTask(m_skipIndex);
        QMAnimation::showSpent(getSpentText({kPropertyRc, cost}), m_skipPoint);
    }
    else
        GameScene::sharedInstance()->showShortage(cost, kPropertyRc);
    // After the last open subtask is skipped, the reward button appears at once instead of on the
    // next tick.
    showRewardMenu();
}

void CTLMissionTableLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    constexpr int skipAlert = 7000;
    constexpr int shopAlert = 8000;
    // No window, or a button other than OK, gives tag 0, which matches neither alert.
    const int tag = window && index == AlertButtonOk ? window->getTag() : 0;
    if (tag == skipAlert)
        onSkipSubTask();
    else if (tag == shopAlert)
        GameScene::sharedInstance()->showRcTabInShop();
}

// The reward

void CTLMissionTableLayer::onRewardMenuPressed(engine::Object*)
{
    MenuItemSprite* const button = getRewardButton();
    // isComplete has to be asked before the claim, because the progress is gone afterwards. The
    // button is disabled below, so a second press ends here.
    if (!button || !button->isEnabled() || !isComplete())
        return;
    playClick();
    swapDescription();
    button->setNormalImage(getApp()->getTextureManager()->spriteWithFrameNameSafe("button_gray1.png"));
    // Ends the endless pulse that showRewardMenu started.
    button->stopAllActions();
    button->setEnabled(false);

    // Takes the story from the running ones, so getStory answers null from here on. That stops
    // updateProgress and internetImageReady from drawing over the claimed state. The gifts are not
    // part of this call and are added below.
    controllers()->getTLMissionController()->finishCollectStory(std::atoi(m_storyId.c_str()));
    constexpr int toGiftBox = 3;
    for (const Reward& reward : m_rewards)
    {
        // The gift is added before its picture is looked for, so a reward whose icon hasn't loaded
        // is still given, without the flight.
        CGiftService::instance()->addGift(reward.itemId, 1, false, "tl_mission_reward");
        const engine::Array* const pictures = reward.icon ? reward.icon->getChildren() : nullptr;
        auto* const picture =
            pictures && pictures->count() > 0 ? dynamic_cast<Sprite*>(pictures->objectAtIndex(0)) : nullptr;
        if (picture)
            FlyExplosion::create(picture->convertToWorldSpaceAR({}))->fly(picture, toGiftBox, nullptr);
    }
    if (Node* const between = m_container->childByTag(BesideTwoRewards))
        between->setVisible(false);
    if (Node* const holder = m_container->childByTag(RewardHolder))
    {
        Sprite* const done = makeSprite("icon_greenri.png");
        done->setPosition(middleOf(*holder));
        holder->addChild(done, -1); // what flies away leaves it behind
    }
    // finishCollectStory leaves the button alone, so it is removed here.
    if (HUDLayer* const hud = hudOnScreen())
        hud->removeCollectStoryMenu();
    // The running stories have changed, so the column is built again.
    CTaskTableLayer::reloadOnScreen();
}

void CTLMissionTableLayer::swapDescription()
{
    if (!m_description)
        return;
    const Point way(0, getApp()->getGraphicsContext()->adjustedScale(30));
    // The text sinks and fades for a second, is exchanged while it can't be seen, then rises and
    // fades in. The two moves cancel out, so it ends where it began.
    m_description->runAction(engine::Sequence::create(
        {engine::Parallel::create({engine::MoveBy::create(1, Point() - way), engine::FadeOut::create(1)}),
         engine::CallFunction::create({this, &CTLMissionTableLayer::showResults}),
         engine::Parallel::create({engine::MoveBy::create(1, way), engine::FadeIn::create(1)})}));
}

void CTLMissionTableLayer::showResults()
{
    const TaskData* const story = CTaskService::instance()->getStoryData(m_storyId);
    // Works from the story's data, which doesn't need the progress that the claim took away.
    // Without a result text the old description comes back.
    if (story && story->resultsData)
        m_description->setString(story->resultsData->getDescription());
}

// Touches: what a picture shows, and where it comes from

bool CTLMissionTableLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Declining the touch means that no move or end follows, so a tap on the open guide doesn't
    // also reach the pictures beneath it.
    if (m_guide && m_guide->getParent() == this && m_guide->touchedThisPanel(touch))
        return false;
    m_isTouchMoved = false;
    return true;
}

void CTLMissionTableLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // Any movement turns the tap into a drag, and ccTouchEnded then ignores it.
    m_isTouchMoved = true;
}

void CTLMissionTableLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_isTouchMoved)
        return;
    for (int i = 0; i < subTaskCount; ++i)
        if (getSubTask(i) && containsTouchLocation(touch, getPart(i, TaskPicture)))
            return showGuide(i, touch);
    popTips(touch);
}

void CTLMissionTableLayer::showGuide(int index, engine::Touch* touch)
{
    // A guide with a parent is open already. One guide object serves all taps, hence removeTask
    // before new icons are added.
    if (!m_guide || m_guide->getParent())
        return;
    m_guideIndex = index;
    m_guide->removeTask();
    addGuideIcons();
    m_guide->addHint();
    addChild(m_guide.get());
    // Placed 20 above the finger: a tap at (100, 200) puts it at (100, 220).
    m_guide->setGuideNodePosition(touch->getLocation() + Point(0, 20));
    m_guide->showShowMeWithCallback([this] { goToProducer(); });
}

void CTLMissionTableLayer::addGuideIcons()
{
    const SubTaskData* const subTask = getSubTask(m_guideIndex);
    // A product or producer of 0 isn't told in the subtask's properties, so its icon is left out
    // below.
    const Origin origin = findOrigin(*subTask);
    CQMResourceManager* const resources = getApp()->getResourceManager();
    m_guide->addSubTaskIcon(resources->loadResourceForTaskIcon(subTask->getIconUrl(), downloadPriority),
                            std::atoi(subTask->getFilter()));
    if (origin.product)
        m_guide->addProductIcon(resources->loadResourceForItemIcon(origin.product, true, "item", downloadPriority),
                                origin.product);
    if (origin.producer)
        m_guide->addProducerIcon(resources->loadResourceForItemIcon(origin.producer, true, "item", downloadPriority),
                                 origin.producer);
}

void CTLMissionTableLayer::goToProducer()
{
    const Origin origin = findOrigin(*getSubTask(m_guideIndex));
    // This just starts the closing animation, so the panel still exists for the rest of the
    // method.
    onMenuItemClose(nullptr);
    if (CTaskGuideLayer::show(TaskGuideFindObject, 0, 0, origin.producer, origin.product, 0, 0, "", 1))
        showHudTip(Zentik::localized("collect_mission_wrong_farm"));
}

// Reached when the tap hit no subtask picture. The first reward under the finger ends the search,
// whether or not a tip could be made.
void CTLMissionTableLayer::popTips(engine::Touch* touch)
{
    constexpr float seconds = 3;
    for (const Reward& reward : m_rewards)
    {
        if (!reward.icon || !containsTouchLocation(touch, reward.icon.get()))
            continue;
        if (CMaterialTapTipsLayer* const tips = CMaterialTapTipsLayer::create(reward.itemId, nullptr, nullptr, seconds))
        {
            // The tip becomes a child of this panel, so the touch is converted to the panel's own
            // coordinates.
            tips->setPosition(convertTouchToNodeSpace(touch));
            tips->adjustTapTipsPosition(touch);
            addChild(tips);
        }
        return;
    }
}
