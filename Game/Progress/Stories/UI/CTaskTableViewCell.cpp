/*
 * Shows one story as an icon with a ring for its subtasks, an arrow that says it is new or has
 * moved on, and a label of days left. The column sets the story first and calls drawOnce when the
 * cell comes near. The picture may arrive later through a signal, and the ring is made once it is
 * there. A touch shrinks the icon and hides the ring, both come back after the finger has gone,
 * and a tap opens the story. The cell keeps the story's id and looks up the data when needed,
 * since places in the list of running stories can change.
 */
#include "Game/Progress/Stories/UI/CTaskTableViewCell.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Frames.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Platform/Random.h"
#include "Engine/Render/ProgressTimer.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Guides/CGuideLayer.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/CTaskUtil.h"
#include "Game/Progress/Stories/Mission/CTLMissionController.h"
#include "Game/Progress/Stories/Mission/CTLMissionData.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/CTaskDetailLayer.h"
#include "Game/Progress/Stories/UI/CTaskIntroductionLayer.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/Pieces.h"
#include "Library/Util/Text.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

using engine::CallFunction;
using engine::Ease;
using engine::Label;
using engine::MoveTo;
using engine::Point;
using engine::ScaleTo;
using engine::Sequence;
using engine::Size;
using engine::Sprite;

namespace
{
// The first two mark actions of the icon, the others child nodes. The label of days left has the
// story's id for a tag instead.
enum Tag
{
    PressAction = 19,
    RestoreAction = 20,
    Progress = 9526,
    Ring = 9527,
    IconBack = 10000,
    Icon = 10086
};
// While the HUD has a child under this tag or the next, a tap opens no further panel.
constexpr int detailPanelTag = 200; ///< of the HUD's child, as the next one
constexpr int introductionTag = 201;
constexpr int firstStoryAfterLessons = 90002;
constexpr float progressScale = 0.8f;

CTLMissionController* missions()
{
    return controllers()->getTLMissionController();
}
}

CTaskTableViewCell* CTaskTableViewCell::create()
{
    return engine::make<CTaskTableViewCell>();
}

CTaskTableViewCell::CTaskTableViewCell() = default;
CTaskTableViewCell::~CTaskTableViewCell() = default;

// Searched for by id at each call, because the index may shift when another story ends. It is -1
// once the story is no longer running.
int CTaskTableViewCell::getTaskIndex() const
{
    const std::vector<StoryData>& running = CTaskService::instance()->getCurrStories();
    const auto found =
        std::find_if(running.begin(), running.end(), [&](const StoryData& story) { return story.id == m_storyId; });
    return found == running.end() ? -1 : static_cast<int>(found - running.begin());
}

// The index is turned into an id at once and not kept. If there is no such story the id is left
// empty.
void CTaskTableViewCell::setTaskIndex(int index)
{
    const StoryData* const story = CTaskService::instance()->getCurrStory(index);
    m_storyId = story ? story->id : "";
}

StoryData* CTaskTableViewCell::getStoryData() const
{
    return CTaskService::instance()->getCurrStory(getTaskIndex());
}

int CTaskTableViewCell::getTaskId() const
{
    return std::atoi(m_storyId.c_str());
}

// Up to level 6 the arrow and the state stay, even after a tap.
void CTaskTableViewCell::clearState()
{
    constexpr int firstLevelWithoutHelp = 7;
    if (hud::playerLevel() < firstLevelWithoutHelp)
        return;
    if (m_stateArrow)
        m_stateArrow->removeFromParent();
    m_stateArrow = nullptr;
    setState(TaskCellStateNone);
}

// The icon

/// The first story of a mission with the new panel, which lends all its stories an icon; else 0.
int CTaskTableViewCell::getStartId() const
{
    const TaskData* const task = CTaskService::instance()->getStoryData(m_storyId);
    // A time machine story gets its answer here, even if that is 0, and is not looked for among
    // the missions.
    if (task && task->isTimeMachineStory())
    {
        const int startId = CTaskService::instance()->getTimeMachineStoryStartId();
        return CTaskUtil::shouldTMTaskUseNewPanel(startId) ? startId : 0;
    }
    const CTLMissionData* const mission = missions()->getContext()->getLimiteStory(m_storyId);
    return mission && mission->getUseNewPanel() ? mission->getStartId() : 0;
}

// If a start id is 500, stories 500 to 502 share task_500.png. Without one a story has a picture
// of its own.
std::string CTaskTableViewCell::getIconName() const
{
    const int startId = getStartId();
    return "images/task/task_" + (startId ? std::to_string(startId) : m_storyId) + ".png";
}

// The column calls this again with each scroll, and the flag lets just the first call through.
// internetImageReady reads the flag as well.
void CTaskTableViewCell::drawOnce()
{
    if (!std::exchange(m_isDrawn, true))
        update(0);
}

void CTaskTableViewCell::update(float)
{
    if (!getStoryData() || CGuideService::isPureGuideTaskID(getTaskId()))
        return;
    // The old back goes first, so that a second pass doesn't lay one over another.
    if (engine::Node* const back = childByTag(IconBack))
        back->removeFromParent();
    if (getStartId())
        addChild(makeSprite("taskicon_bg.png"), -1, IconBack);

    constexpr int downloadPriority = 3;
    setupIcon(getApp()->getResourceManager()->loadResourceForTaskIcon(getIconName().c_str(), downloadPriority));
    // During the guide even a cell in its plain state gets an arrow.
    if (m_state != TaskCellStateNone || hud::isInGuide())
        addStateArrow();
}

void CTaskTableViewCell::showPlaceToGuides()
{
    HUDLayer* const hudLayer = hudOnScreen();
    if (!m_icon)
        return;
    const Size& size = m_icon->getContentSize();
    // Taken in world space, so the cell must have come to rest before this is called.
    const Point place = m_icon->convertToWorldSpace({0.6f * size.width, 0.4f * size.height});
    CTaskGuideLayer::setTaskIconPosition(place);
    if (getTaskId() == firstStoryAfterLessons && m_stateArrow)
        CGuideLayer::showArrowAt(hudLayer, place, false);
}

// Runs from update and again when the download is done; an icon that is already there is kept.
// Without a picture the cell shows a waiting animation, and its number and ring wait for the later
// call.
void CTaskTableViewCell::setupIcon(const char* path)
{
    if (m_icon)
        return;
    m_icon = CImageHelper::spriteByContext(path, 0.5f, false);
    if (!m_icon)
        FX::addWaittingAnimation(this, 0, 0);
    else
    {
        FX::delWaittingAnimation(this);
        addChild(m_icon.get(), 0, Icon);
        if (const int startId = getStartId())
        {
            hud::textures()->loadTextureSheet("font.plist");
            // Tells apart stories that share a picture: with a start id of 500, story 502 gets
            // Roman_3.png.
            Sprite* const number = makeSprite(("Roman_" + std::to_string(getTaskId() - startId + 1) + ".png").c_str());
            number->setScale(0.95f);
            number->setPosition(0.847f * m_icon->getContentSize().width, 0.8125f * m_icon->getContentSize().height);
            m_icon->addChild(number);
        }
        // The icon's own scale, from which a press shrinks it and to which restoreIcon returns it.
        m_iconScale = m_icon->getScale();
        addBackGroundProgress();
    }
    addRemainTimeLabelOfLimitedStory();
    addReaminTimeLabelOfTimeMachine();
}

void CTaskTableViewCell::internetImageReady(const char* path, const char* name, const char*)
{
    // The signal also tells of pictures for other cells, so the name must match. A cell not drawn
    // yet leaves its picture to drawOnce.
    if (m_isDrawn && name && getIconName() == name)
        setupIcon(path);
}

// The ring

void CTaskTableViewCell::addBackGroundProgress()
{
    const TaskData* const task = CTaskService::instance()->getStoryData(m_storyId);
    if (!task)
        return;
    // A skipped subtask brings a new disc, so the old one goes first. The disc lies below the icon
    // and its back, and the lines lie above the ring, so the fill doesn't cover them.
    if (m_progress)
        m_progress->removeFromParent();
    m_progress = makeSprite("quest_progress0.png");
    m_progress->setPosition(adjusted(0.5f), 0);
    m_progress->setScale(progressScale);
    addChild(m_progress.get(), -2, Progress);

    constexpr int aboveRing = 100;
    const auto separate = [&](float x, float y, float degrees)
    {
        Sprite* const line = makeSprite("quest_progress2.png");
        line->setAnchorPoint({});
        line->setPosition(adjusted(x), adjusted(y));
        line->setRotation(degrees);
        m_progress->addChild(line, aboveRing);
    };
    const int count = static_cast<int>(task->getSubTaskDataCount());
    // One line parts two subtasks; other counts get the two lines that part three.
    if (count == 2)
        separate(9, 6.5f, 30);
    else
    {
        separate(20.5f, 0.5f, 0);
        separate(4.5f, 15, 70);
    }
    addProgressBar(m_progress.get(), count, false);
    progressBarAnimation();
}

void CTaskTableViewCell::addProgressBar(engine::Node* background, int subTaskCount, bool fromStart)
{
    if (!m_tableLayer)
        return;
    // The old count must be read before the new one is stored, as the difference is what sets off
    // the stars. Storing it keeps the next build from showing the same gain again. An unknown
    // story's -1 is taken as 0.
    const int before = std::max(0, m_tableLayer->countCompletedSubTask(m_storyId));
    m_tableLayer->setCompletedSubTask(m_storyId);
    const int after = m_tableLayer->countCompletedSubTask(m_storyId);

    // The ring shows only the part of the circle that looks out below the icon.
    constexpr int start = 32;
    constexpr int length = 58;
    constexpr float seconds = 2.5f;
    // The fill goes from 32 to at most 90 percent. Three subtasks make steps of 19, so the second
    // one finished moves it from 51 to 70. Two make steps of 29, so one finished ends at 61. No
    // subtasks give a step of 0, not a division by zero.
    const int step = subTaskCount > 0 ? length / subTaskCount : 0;
    auto* const ring = engine::ProgressTimer::create(makeSprite("quest_progress1.png"));
    ring->setType(engine::ProgressTimer::Type::Radial);
    ring->setAnchorPoint({});
    ring->runAction(engine::ProgressFromTo::create(seconds, static_cast<float>(start + (fromStart ? 0 : before * step)),
                                                   static_cast<float>(start + after * step)));
    if (after != before || fromStart)
    {
        const float width = ring->getContentSize().width;
        // The stars have a place for one or two subtasks done out of three and for one out of two.
        // An empty or complete ring gets none.
        if (subTaskCount == 3 && after == 2)
            progressBarSparkling(ring, 0.25f * width, adjusted(10));
        else if (subTaskCount == 3 && after == 1)
            progressBarSparkling(ring, 0.58f * width, adjusted(3));
        else if (subTaskCount == 2 && after == 1)
            progressBarSparkling(ring, 0.32f * width, adjusted(7));
    }
    // progressBarAniForEntering fills the same disc again, so the earlier ring has to go.
    if (engine::Node* const old = background->childByTag(Ring))
        old->removeFromParent();
    background->addChild(ring, 1, Ring);
}

// Stars start below and to the right of the given point of the timer and fly up to it while the
// ring fills.
void CTaskTableViewCell::progressBarSparkling(engine::ProgressTimer* timer, float x, float y)
{
    constexpr int starCount = 45;
    constexpr int starsAtOnce = 3;
    constexpr int onTop = 100000;
    engine::Node* const sky = engine::Node::create();
    timer->addChild(sky);
    for (int i = 0; i < starCount; i++)
    {
        const float right = engine::Random::between(0, 50);
        const float up = engine::Random::between(-64, -16);
        // The fraction is cut off, so a draw from 1 up to 2 makes a near star. It takes 1 second
        // and half a turn and stops short of the point; the others take 1.5 seconds and a full
        // turn to reach it.
        const bool isNear = static_cast<int>(engine::Random::between(0, 3)) == 1;
        const float seconds = isNear ? 1.f : 1.5f;
        const Point end = isNear ? Point(x + right / 2, y + up / 2) : Point(x, y);

        Sprite* const star = makeSprite("star_special.png");
        star->setPosition(x + adjusted(right), y + adjusted(up));
        star->setOpacity(0);
        sky->addChild(star, onTop);
        // The division drops the remainder: stars 0 to 2 start at once, 3 to 5 after 0.2 seconds,
        // the last three after 2.8. A star removes itself at its end, so none pile up on the
        // timer.
        star->runAction(Sequence::create(
            {engine::Delay::create(0.2f * static_cast<float>(i / starsAtOnce)),
             engine::Parallel::create({Ease::create(MoveTo::create(seconds, end), engine::Curve::In, seconds),
                                       engine::RotateBy::create(seconds, isNear ? 180.f : 360.f),
                                       ScaleTo::create(seconds, 0.3f), engine::FadeIn::create(1)}),
             engine::RemoveSelf::create()}));
    }
}

void CTaskTableViewCell::updateProgressBar(const std::string& storyId)
{
    // A cell without an icon has no ring yet; setupIcon makes it later from the count of that
    // moment.
    if (storyId == m_storyId && m_icon)
        addBackGroundProgress();
}

/// The disc slides out from below the icon, stays a while and goes back.
void CTaskTableViewCell::progressBarAnimation()
{
    if (!m_progress)
        return;
    constexpr float slideSeconds = 0.5f;
    constexpr float beatSeconds = 0.25f;
    // Slides don't add up when this is called in the middle of one: the disc starts again from
    // where it is. The fill runs on the ring itself and goes on.
    m_progress->stopAllActions();
    // Half a second out, four beats of 0.25, 3 seconds of rest and half a second back make 5 in
    // all. The end must match the place and scale that addBackGroundProgress sets.
    m_progress->runAction(Sequence::create(
        {engine::Parallel::create(
             {ScaleTo::create(slideSeconds, 1), MoveTo::create(slideSeconds, {adjusted(-5), adjusted(-12)})}),
         ScaleTo::create(beatSeconds, 0.975f), ScaleTo::create(beatSeconds, 1), ScaleTo::create(beatSeconds, 0.975f),
         ScaleTo::create(beatSeconds, 1), engine::Delay::create(3),
         engine::Parallel::create(
             {ScaleTo::create(slideSeconds, progressScale), MoveTo::create(slideSeconds, {adjusted(0.5f), 0})})}));
}

// Fills the ring from empty and shows its stars although nothing was gained. A cell that has no
// disc yet is passed over.
void CTaskTableViewCell::progressBarAniForEntering()
{
    const TaskData* const task = CTaskService::instance()->getStoryData(m_storyId);
    if (!m_progress || !task)
        return;
    progressBarAnimation();
    addProgressBar(m_progress.get(), static_cast<int>(task->getSubTaskDataCount()), true);
}

// What stands beside the icon

void CTaskTableViewCell::addStateArrow()
{
    constexpr int lastLowLevel = 6;
    if (m_stateArrow)
        m_stateArrow->removeFromParent();
    // Level 6 is the same limit as in clearState, which writes it as below 7. Change both
    // together, so that the low level picture goes with the arrow that stays.
    m_stateArrow =
        makeSprite(hud::playerLevel() <= lastLowLevel ? "quest_back_low_level.png" : "quest_back_normal.png");
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getShortParagraphTitleFont();
    // Just the new state has words of its own, so a plain cell in the guide shows those for
    // progress.
    Label* const label =
        Label::create(Zentik::localized(m_state == TaskCellStateNew ? "task_new_tip" : "task_progress_tip"),
                      font.fontFile, static_cast<float>(font.size));
    const Size size = m_stateArrow->getContentSize();
    label->setColor({155, 75, 15});
    label->setPosition(0.53f * size.width, 0.58f * size.height);
    m_stateArrow->addChild(label);
    m_stateArrow->setPosition(1.8f * getContentSize().width, 0);
    addChild(m_stateArrow.get());
    m_stateArrow->runAction(engine::RepeatForever::create(
        Sequence::create({engine::MoveBy::create(1, {8, 0}), engine::MoveBy::create(1, {-8, 0})})));
    if (getTaskId() == firstStoryAfterLessons)
        showOnlyTasks();
}

/// The player has just left the lessons: a hand shows where tasks are.
void CTaskTableViewCell::showOnlyTasks()
{
    HUDLayer* const hudLayer = hudOnScreen();
    if (!hudLayer)
        return;
    hudLayer->setOnlineGiftVisible(false);
    hudLayer->setStoreBtnVisible(false);
    hudLayer->setMenuBtnVisible(false);
    hudLayer->setToolsBtnVisible(false);
    hudLayer->setRightBtnsVisible(false);
    hudLayer->setBatchProductVisible(false);
    hudLayer->setTaskBtnVisible(true);
    hudLayer->setShopBtnVisible(true);
}

void CTaskTableViewCell::addRemainTimeLabelOfLimitedStory()
{
    if (missions()->getContext()->isLimitedStory(m_storyId))
        addRemainTimeLabelWithDays(missions()->getremainDays(m_storyId));
}

void CTaskTableViewCell::addReaminTimeLabelOfTimeMachine()
{
    const TaskData* const task = CTaskService::instance()->getStoryData(m_storyId);
    if (task && task->isTimeMachineStory())
        addRemainTimeLabelWithDays(CTaskService::instance()->getTimeMachineDaysLeft());
}

void CTaskTableViewCell::addRemainTimeLabelWithDays(int days)
{
    // A negative number of days means no label. setupIcon may come here before and after the
    // download, and the tag stops a second label.
    if (days < 0 || childByTag(getTaskId()))
        return;
    // The last CTaskTableLayer to go unloads this sheet.
    hud::textures()->loadTextureSheet("easterCountDown.plist");
    Sprite* const back = makeSprite("easterpanel_1.png");
    back->setPosition(adjusted(40), adjusted(25));
    addChild(back, 0, getTaskId());

    std::string text = Zentik::localized("shop_counting_down");
    Zentik::replaceAll(text, "%@", std::to_string(days).c_str());
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getSubStatNumberFont();
    const Size size = back->getContentSize();
    // Fits the text into 90 percent of the panel's width, as its length depends on the language
    // and the number of days.
    const int fontSize =
        getApp()->getUIContext()->autofitString(text.c_str(), 0.9f * size.width, font.fontFile,
                                                static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(9)));
    Label* const label = Label::create(text, font.fontFile, static_cast<float>(fontSize));
    label->setColor({101, 35, 7});
    label->setPosition(0.52f * size.width, 0.5f * size.height);
    back->addChild(label);
}

// Touches

void CTaskTableViewCell::onEnter()
{
    Layer::onEnter();
    startTouches(this, m_isSpecial);
    // onExit undoes both connections, so a cell taken out by a rebuild no longer hears of
    // downloads or skipped tasks.
    getApp()->getEventCenter()->sigTaskSkipped.connect(this, &CTaskTableViewCell::updateProgressBar);
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CTaskTableViewCell::internetImageReady);
}

void CTaskTableViewCell::onExit()
{
    stopTouches(this);
    getApp()->getEventCenter()->sigTaskSkipped.disconnect(this);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Layer::onExit();
}

bool CTaskTableViewCell::isOutOfBounds()
{
    engine::ScrollView* const list = m_tableLayer ? m_tableLayer->getScrollView() : nullptr;
    if (m_isSpecial || !list || GlobalData::instance()->getConfigData()->getRenderMaskEnabled())
        return false;
    const float place = convertToWorldSpace({}).y;
    const float bottom = list->convertToWorldSpace({}).y;
    const float margin = adjusted(20);
    // The margin counts on both sides. For a list from 100 to 300 and a margin of 20, a cell is
    // out above 320 or below 80.
    return place - margin > bottom + list->getViewSize().height || place < bottom - margin;
}

// Icons scrolled out of the list aren't drawn but still have a place, so a list cell also needs
// the point within the view. A cell without an icon can't be touched.
bool CTaskTableViewCell::isInside(engine::Touch* touch) const
{
    const Point point = touch->getLocation();
    const engine::ScrollView* const list = m_tableLayer ? m_tableLayer->getScrollView() : nullptr;
    return m_icon && GameUtil::isTouchedNode(m_icon.get(), static_cast<int>(point.x), static_cast<int>(point.y)) &&
           (m_isSpecial || (list && list->getViewRect().contains(point)));
}

bool CTaskTableViewCell::isPressing() const
{
    return m_icon && m_icon->actionByTag(PressAction);
}

bool CTaskTableViewCell::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    // Further touches are refused while onCellTapped is still at work.
    if (!m_tableLayer || !m_tableLayer->isVisible() || m_isTapped || !isInside(touch))
        return false;
    // Set before the test below: a press still running from an earlier touch then finds a finger
    // down at its end and leaves the icon small.
    m_isTouchOver = false;
    if (isPressing())
        return true;
    // Otherwise two actions would scale the icon at once, and the end of the old one would bring
    // back the disc hidden here.
    m_icon->stopActionsByTag(RestoreAction);
    if (m_progress)
        m_progress->setVisible(false);
    // When the icon is small, restoreIcon checks whether the finger is still down. Lifted after
    // 0.1 seconds, the icon finishes shrinking and grows back from here; lifted after a second,
    // ccTouchEnded starts the return.
    auto* const press =
        Sequence::create({Ease::create(ScaleTo::create(0.2f, 0.7f * m_iconScale), engine::Curve::Out, 0.2f),
                          CallFunction::create({this, &CTaskTableViewCell::restoreIcon})});
    press->setTag(PressAction);
    m_icon->runAction(press);
    return true;
}

void CTaskTableViewCell::ccTouchMoved(engine::Touch* touch, engine::Event*)
{
    if (isInside(touch))
        return;
    // Sliding off ends the touch for good. ccTouchEnded gives up on this flag, so coming back to
    // the icon doesn't make a tap.
    m_isTouchOver = true;
    if (!isPressing())
        restoreIcon();
}

void CTaskTableViewCell::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    if (m_isTouchOver)
        return;
    m_isTouchOver = true;
    if (!isPressing())
        restoreIcon();
    // A drag that moved the list isn't a tap. Special cells stand outside it and need no such
    // test.
    const bool hasScrolled = !m_isSpecial && m_tableLayer->getScrollView()->isScrollYMoved();
    if (!isInside(touch) || hasScrolled)
        return;
    const engine::Ref<CTaskTableViewCell> alive(this); // A panel may reload the column.
    onCellTapped();
    progressBarAnimation();
}

// Brings the icon back as a lifted finger does, but opens nothing.
void CTaskTableViewCell::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    m_isTouchOver = true;
    if (!isPressing())
        restoreIcon();
}

/// Once the finger is gone.
void CTaskTableViewCell::restoreIcon()
{
    // Called at the end of a press and by the touch handlers. While the finger is down it does
    // nothing, and a later call does the work.
    if (!m_isTouchOver || !m_icon)
        return;
    auto* const restore = Sequence::create({Ease::create(ScaleTo::create(0.2f, m_iconScale), engine::Curve::Out, 2),
                                            CallFunction::create({this, &CTaskTableViewCell::showProgress})});
    restore->setTag(RestoreAction);
    m_icon->runAction(restore);
}

void CTaskTableViewCell::showProgress()
{
    if (m_progress)
        m_progress->setVisible(true);
}

void CTaskTableViewCell::onCellTapped()
{
    StoryData* const story = getStoryData();
    HUDLayer* const hudLayer = hudOnScreen();
    if (!story || !hudLayer)
        return;
    m_isTapped = true;
    const CTLMissionContext* const context = missions()->getContext();
    // A mission's story that isn't open yet tells the level it needs. The column isn't told of the
    // tap, so a mark it holds shows again at the next build.
    if (context->isLimitedStory(m_storyId) && !context->isAvailableLimiteStory(m_storyId))
    {
        std::string hint = Zentik::localized("limit_story_unlock_hint");
        const int level = context->getLimiteStory(m_storyId)->getAcceptLevel(getTaskId());
        Zentik::replaceAll(hint, "%d", std::to_string(level).c_str());
        QMAnimation::showAnimatedLabel(hint, convertToWorldSpaceAR({}), {255, 255, 255}, hudLayer);
        clearState();
    }
    else if (!hudLayer->isEditMode() && !hudLayer->childByTag(detailPanelTag) && !hudLayer->childByTag(introductionTag))
        openStory(story);
    m_isTapped = false;
}

void CTaskTableViewCell::openStory(StoryData* story)
{
    HUDLayer* const hudLayer = hudOnScreen();
    if (GameMap* const map = mapOnScreen())
        map->setSlideAction(Slide_None);
    playClick();
    clearState();
    // clearState took away the arrow; this makes the column forget the mark, or the next build
    // would bring it back.
    m_tableLayer->onCellTapped(this);
    if (CGuideService::isNoviceTask(getTaskId()))
        getApp()->getTrackingService()->fire(("Tutorial " + m_storyId + " , mission_id_icon").c_str(), 1);

    // Stories with a start id skip the introduction. For others the first tap shows it and
    // setupTask notes that, so the next tap leads to the details.
    if (getStartId() || CTaskIntroductionLayer::hasShowed(story))
        CTaskDetailLayer::showInQueue(story->id);
    else if (CTaskIntroductionLayer* const panel = CTaskIntroductionLayer::create())
    {
        panel->setupTask(story);
        hudLayer->addChild(panel, 0, introductionTag);
    }
}
