/*
 * Draws the task rows of the expansion panel and handles their buttons, icons and tips. setupTask
 * makes the rows, and setupSubTask fills one and is called again when its state changes. A row's
 * index links its task, its sprite in m_rows and the user data of its buttons. Skipping runs from
 * onSubTaskMenuPressed through the reminder to onSkipSubTask, which pays, redraws the row and
 * updates the expand button. Signals about coins, goods and downloaded pictures redraw the rows
 * they concern while the panel is open.
 */
#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Farm/Map/Expansion/CMapExpandLayer.h"
#include "Game/Farm/Map/Expansion/ExpansionTasks.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Tip/TapTipsUtil.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/MenuItemLabelImage.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <string_view>

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr int titleTag = 1;
constexpr int iconTag = 5;
constexpr int warningTag = 51;
constexpr int buttonOrder = 5;

// Button tags by which onSubTaskMenuPressed chooses what to do; the row comes from the user data
// instead.
enum RowButton : int
{
    RowSkips = 3,
    RowTradesCoins = 24,
    RowShowsHow = 25
};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

/// Some conditions are met or not, whatever their number.
std::string getProgressText(const SubTaskData& subTask, int collected)
{
    // With a total of 8 and 5 collected, such a condition reads "0/1", and from 8 on "1/1".
    // Another task with the same numbers reads "5/8".
    if (std::string_view(subTask.getFilter()) == "size_x")
        return collected < subTask.getTotal() ? "0/1" : "1/1";
    return std::to_string(collected) + "/" + std::to_string(subTask.getTotal());
}
}

SubTaskData* CMapExpandLayer::getSubTask(int index) const
{
    // Members that hold a row start at -1, so a negative index has to give null rather than turn
    // into a huge unsigned number.
    return index < 0 ? nullptr : m_task->getSubTaskData(static_cast<unsigned>(index));
}

int CMapExpandLayer::getSubTaskCollectItem(int index)
{
    const SubTaskData* const subTask = getSubTask(index);
    return subTask ? getTaskItem(*subTask) : 0;
}

void CMapExpandLayer::setupTask()
{
    constexpr float spacing = 1.02f;
    // The pointers in m_rows belong to the children removed below, so both are emptied together.
    // The sign flag starts again too, or no sign in the new rows would be asked to move.
    m_rows.clear();
    m_hasMovingSign = false;
    m_list->getContainer()->removeAllChildren();
    if (Node* const holder = getPanel()->childByTag(titleTag))
    {
        constexpr int titleSize = 17;
        holder->removeAllChildren();
        const Size& size = holder->getContentSize();
        Node* const title =
            FX::createTitleStrokeFx(holder, m_task->getTitle(), fonts().getPanelTitleFont(titleSize, false),
                                    fonts().getPanelTitleFont(titleSize, true));
        title->setAnchorPoint({0.5f, 1});
        title->setPosition(size.width / 2, size.height);
        holder->addChild(title);
    }

    const int count = static_cast<int>(m_task->getSubTaskDataCount());
    float y = 0;
    for (int i = 0; i < count; ++i)
    {
        Sprite* const row = makeSprite("expanding_panel.png");
        const float step = std::trunc(row->getContentSize().height) * spacing;
        // A row 100 high takes a step of 102, so three rows make 306. Row 0 then sits at 306 - 102
        // = 204, at the top, and row 2 at 0.
        const float height = std::trunc(static_cast<float>(count) * step);
        y = height;
        row->setAnchorPoint({0, 0});
        row->setPosition(0, height - static_cast<float>(i + 1) * step);
        // The row must be in m_rows before setupSubTask runs, because addIcon looks it up there by
        // index.
        m_rows.push_back(row);
        m_list->addChild(row, 1, i + 1);
        setupSubTask(i, row);
    }
    m_list->setContentSize({m_list->getViewSize().width, y});
    // Row 0 lies at the top of the content, and the list starts there. It can be dragged only when
    // the rows are taller than the view.
    m_list->setContentOffset(m_list->getMinContainerOffset());
    m_list->setTouchEnabled(y > m_list->getViewSize().height);
    updateExpandButton();
}

void CMapExpandLayer::setupSubTask(int index, Sprite* row)
{
    constexpr int downloadPriority = 3;
    SubTaskData* const subTask = getSubTask(index);
    if (!subTask || !row)
        return;
    row->removeAllChildren();
    // The path may be null while the picture is still loading. addIcon then shows a waiting
    // animation, and internetImageReady brings the picture later.
    addIcon(getApp()->getResourceManager()->loadResourceForTaskIcon(subTask->getIconUrl(), downloadPriority), index);

    const Size& size = row->getContentSize();
    const float left = getApp()->getGraphicsContext()->adjustedX(55);
    const auto addText = [&](const std::string& text, const CFontManager::fontConfig& font, float height)
    {
        engine::Label* const label =
            makeCaption(text, font, {size.width - left, size.height / 2}, engine::HorizontalAlignment::Left);
        label->setAnchorPoint({0, 0.5f});
        label->setPosition(left, height * size.height);
        row->addChild(label);
    };
    CFontManager::fontConfig body = fonts().getBodyTextFont(false);
    body.size = fonts().getFontSize(11);
    addText(subTask->getText(), body, 0.75f);

    // A row that was skipped counts as done, even if its goods were never collected.
    const bool isOpen = isUnfinished(*m_story, *subTask) && !isSkippedByRc(*m_story, index);
    CFontManager::fontConfig numbers = fonts().getSubStatNumberFont();
    numbers.color = body.color;
    // The story numbers its tasks from 1 and the rows count from 0, hence the index + 1. A closed
    // row shows its full total, since a skipped one may have collected less.
    addText(getProgressText(*subTask, isOpen ? m_story->getCollected(index + 1) : subTask->getTotal()), numbers, 0.25f);
    if (isOpen)
        return addRowButtons(index, *subTask, row);
    Sprite* const tick = makeSprite("icon_greenri.png");
    tick->setScale(0.8f);
    tick->setPosition(0.92f * size.width, 0.35f * size.height);
    row->addChild(tick);
}

void CMapExpandLayer::addRowButtons(int index, SubTaskData& subTask, Sprite* row)
{
    std::vector<MenuItemLabelImage*> buttons;
    const auto add = [&](const char* text, const char* image, int tag)
    {
        MenuItemLabelImage* const button = createMenuItemForSubTask(text, image);
        button->setTag(tag);
        // The index itself is stored in the pointer value, which points to nothing and must not be
        // followed. onSubTaskMenuPressed turns it back into a number.
        button->setUserData(reinterpret_cast<void*>(static_cast<intptr_t>(index)));
        buttons.push_back(button);
        return button;
    };
    const auto centreText = [](MenuItemLabelImage* button)
    { button->getLabel()->setPositionX(button->getContentSize().width / 2); };

    // A task that can be settled by trading offers the exchange alone. Others may have a guide
    // button, a skip button, both or neither, depending on whether the two values are above 0.
    if (canTradeForTask(subTask))
        centreText(add(Zentik::localized("letter_goExchange"), "button_blue1.png", RowTradesCoins));
    else
    {
        if (subTask.getShowMe() > 0)
            centreText(add(Zentik::localized("task_plow"), "button_green1.png", RowShowsHow));
        if (subTask.getSpendRp() > 0)
        {
            MenuItemLabelImage* const skip =
                add(getApp()->getLocalizationManager()->getStringWithInt("task_skip_for_rp", subTask.getSpendRp()),
                    "button_blue1.png", RowSkips);
            Sprite* const currency = makeSprite("icon_rc0.png");
            currency->setScale(0.9f);
            currency->setPosition(0.9f * skip->getContentSize().width, 0.45f * skip->getContentSize().height);
            skip->addChild(currency);
        }
    }

    const float gap = getApp()->getGraphicsContext()->adjustedX(5);
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(row->getContentSize().width, 0);
    row->addChild(menu);
    float x = -gap;
    // The menu's origin is the row's right edge, and the buttons go from there to the left, the
    // last one first. With a gap of 5 and buttons 80 wide, the last has its right edge at -5 and
    // the one before it at -5 - 85 = -90.
    for (auto button = buttons.rbegin(); button != buttons.rend(); ++button)
    {
        (*button)->setPosition(x, 0);
        menu->addChild(*button, buttonOrder);
        x -= (*button)->getContentSize().width + gap;
    }
}

MenuItemLabelImage* CMapExpandLayer::createMenuItemForSubTask(const char* text, const char* image)
{
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    MenuItemLabelImage* const button =
        MenuItemLabelImage::create(text, font.fontFile, static_cast<float>(font.size), makeSprite(image),
                                   makeSprite(image), {this, &CMapExpandLayer::onSubTaskMenuPressed});
    const Size& size = button->getContentSize();
    // Left of the middle, which leaves room for the currency icon on the skip button. The other
    // buttons get their text centred afterwards.
    button->getLabel()->setPosition(0.4f * size.width, 0.5f * size.height);
    button->setTextColor(font.color);
    // Positions refer to the right edge, as the layout from the right needs. The negative height
    // lifts the button above the row's lower edge by 15% of its own height.
    button->setAnchorPoint({1, -0.15f});
    return button;
}

// Its buttons

void CMapExpandLayer::onSubTaskMenuPressed(engine::Object* sender)
{
    auto* const button = static_cast<Node*>(sender);
    const SubTaskData* const subTask = getSubTask(static_cast<int>(reinterpret_cast<intptr_t>(button->getUserData())));
    // A press is ignored once the panel is closing, as its row may no longer matter.
    if (willBeClosed() || !subTask)
        return;
    playClick();
    if (button->getTag() == RowSkips)
        return onPreSkipSubTask(button);
    if (button->getTag() == RowTradesCoins)
    {
        CQMEventCenter* const events = getApp()->getEventCenter();
        // Disconnected first, so that opening the trade repeatedly doesn't leave several
        // connections that would each redraw the rows. The connection then lasts until onExit.
        events->sigGoldChanged.disconnect(this);
        GameScene::sharedInstance()->showTradeCurrencyLayer(true);
        events->sigGoldChanged.connect(this, &CMapExpandLayer::goldChanged);
        return;
    }
    constexpr int landscapeGuide = 306;
    const int guide = subTask->getShowMe();
    // The panel starts to close before the slides or the guide appear.
    willClose(0);
    if (guide == landscapeGuide)
    {
        const char* const text = Zentik::localized("task_landscape_guide");
        showSlides("Guide_Pet02.ccbi", {text, text, text});
    }
    else
        CTaskGuideLayer::show(static_cast<TaskGuide>(guide), subTask->getId(), m_task->getId(), 0, 0, 0, 0, "", 1);
}

void CMapExpandLayer::onPreSkipSubTask(Node* button)
{
    // The reminder calls onSkipSubTask without arguments, so the row and its button are remembered
    // here. The caller has already made sure that the row has a task.
    m_skippedRow = static_cast<int>(reinterpret_cast<intptr_t>(button->getUserData()));
    m_skipButton = button;
    RCConsumeReminder::instance()->showReminderIfNeeded(getSubTask(m_skippedRow)->getSpendRp(),
                                                        {this, &CMapExpandLayer::onSkipSubTask});
}

void CMapExpandLayer::onSkipSubTask()
{
    SubTaskData* const subTask = getSubTask(m_skippedRow);
    // The task may have been finished while the question was open; then nothing is charged.
    if (!subTask || !isUnfinished(*m_story, *subTask))
        return;
    const int price = subTask->getSpendRp();
    // The row may have been redrawn under the question and the button removed with it; the amount
    // then appears at the origin. Otherwise the place must be read now, before setupSubTask
    // removes the button.
    const Point place = m_skipButton ? m_skipButton->convertToWorldSpaceAR({}) : Point();
    if (!paySubTask(m_skippedRow, *subTask))
    {
        m_skipAlert = AlertAction::OpensShop;
        return GameScene::sharedInstance()->showShortage(price, kPropertyRc);
    }
    QMAnimation::showSpent(getSpentText({kPropertyRc, price}), place);
    // Redrawn, the row loses its buttons and gets its tick, and the expand button's price drops
    // the part just paid.
    setupSubTask(m_skippedRow, m_rows[static_cast<size_t>(m_skippedRow)]);
    updateExpandButton();
    removeTodos(*m_story, m_skippedRow, ExpansionKind::Strip);
}

bool CMapExpandLayer::paySubTask(int index, SubTaskData& subTask)
{
    // A failed payment leaves no trace in the skip records below.
    if (!skipByRc(*m_story, subTask))
        return false;
    // The second farm keeps its skips in the tile controller, under the story's number and with
    // rows counted from 1. Elsewhere the story itself keeps them, with rows counted from 0.
    if (currentScene() == SceneTypeSecondFarm)
        controllers()->getMapTileController()->setStorySkipHistory(std::atoi(m_story->id.c_str()), index + 1);
    else
        m_story->skipped[index] = true;
    return true;
}

// What changes meanwhile

void CMapExpandLayer::goldChanged(int)
{
    // The story's counts come first, because the rows and the price are read from them. Rows about
    // other things than coins stay as they are.
    CTaskService::instance()->getListener()->updateExpandTaskProgress(*m_story);
    for (int i = 0; i < static_cast<int>(m_rows.size()); ++i)
        if (std::string_view(getSubTask(i)->getFilter()) == "coins")
            setupSubTask(i, m_rows[static_cast<size_t>(i)]);
    updateExpandButton();
}

void CMapExpandLayer::onProductChanged(int itemId, SceneType)
{
    // Progress is recounted only if a row asks for this item. The loop ends at the first such row.
    for (int i = 0; i < static_cast<int>(m_rows.size()); ++i)
        if (getSubTaskCollectItem(i) == itemId)
        {
            CTaskService::instance()->getListener()->updateExpandTaskProgress(*m_story);
            setupSubTask(i, m_rows[static_cast<size_t>(i)]);
            return updateExpandButton();
        }
}

void CMapExpandLayer::internetImageReady(const char* path, const char* url, const char*)
{
    // Without a URL no row is looked at. The loop doesn't stop at a match, as several rows may
    // show the same picture.
    for (int i = 0; url && i < static_cast<int>(m_rows.size()); ++i)
        if (std::string_view(getSubTask(i)->getIconUrl()) == url)
            addIcon(path, i);
}

// Icons, which explain themselves

Node* CMapExpandLayer::getIcon(int index) const
{
    // The index must be that of an existing row; it isn't checked here.
    return m_rows[static_cast<size_t>(index)]->childByTag(iconTag);
}

void CMapExpandLayer::addIcon(const char* path, int index)
{
    Sprite* const row = m_rows[static_cast<size_t>(index)];
    const Point place(0.07f * row->getContentSize().width, 0.5f * row->getContentSize().height);
    Sprite* const icon = path ? CImageHelper::spriteByContext(path, 0.5f, false) : nullptr;
    // Covers both a path that isn't there yet and a picture that gives no sprite.
    if (!icon)
    {
        FX::addWaittingAnimation(row, place.x, place.y);
        return;
    }
    FX::delWaittingAnimation(row);
    // A picture can arrive for a row that already has one, and the two would otherwise lie on each
    // other.
    row->removeChildByTag(iconTag);
    const float room = 0.12f * row->getContentSize().width;
    // An icon may take 12% of the row's width. In a row 500 wide that is 60, so an icon 120 wide
    // is scaled to 0.5 at most, while one that already fits keeps its scale.
    icon->setScale(std::min(icon->getScale(), room / icon->getContentSize().width));
    icon->setPosition(place);
    row->addChild(icon, iconTag, iconTag);
    addTipsIcon(icon, index);
}

void CMapExpandLayer::addTipsIcon(Node* icon, int index)
{
    const SubTaskData* const subTask = getSubTask(index);
    // Movement is asked for only while no sign moves yet. The call stands before the || so that it
    // runs in any case; the other way round, later rows would get no sign once the flag is set.
    if (isConsumed(*subTask))
        m_hasMovingSign = addWarningSign(icon, 0, warningTag, !m_hasMovingSign) || m_hasMovingSign;
    else
        TapTipsUtil::tryAddMessageTipsIcon(icon, getTaskItem(*subTask));
}

void CMapExpandLayer::removeWarningSignAction()
{
    // When rememberWarningTapped returns false the signs are left as they are. Otherwise they stay
    // on the icons and only stop moving.
    if (!rememberWarningTapped())
        return;
    for (int i = 0; i < static_cast<int>(m_rows.size()); ++i)
        if (Node* const icon = getIcon(i); icon && icon->childByTag(warningTag))
            icon->childByTag(warningTag)->stopAllActions();
}

bool CMapExpandLayer::isTouchInItemIcon(engine::Touch* touch)
{
    // Forgets the last touch first, so a miss can't open the tip of an earlier row. If icons
    // overlapped, the later row would win.
    m_touchedRow = -1;
    for (int i = 0; i < static_cast<int>(m_rows.size()); ++i)
        if (Node* const icon = getIcon(i); icon && containsTouchLocation(touch, icon))
            m_touchedRow = i;
    return m_touchedRow >= 0;
}

bool CMapExpandLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    setTouchedMoved(false);
    // Only a touch that begins on an icon is taken; others are left to the list and the buttons.
    return isTouchInItemIcon(touch);
}

void CMapExpandLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // A finger that moved was dragging, not tapping, so no tip opens.
    if (!getTouchedMoved())
        popTapTipsLayer(touch);
}

void CMapExpandLayer::popTapTipsLayer(engine::Touch* touch)
{
    // The row was found when the touch began. At -1 there is no task, and nothing opens.
    SubTaskData* const subTask = getSubTask(m_touchedRow);
    if (!subTask)
        return;
    if (isConsumed(*subTask))
        removeWarningSignAction();
    CMaterialTapTipsLayer* const tip = createTaskTip(*m_story, *subTask, m_touchedRow, ExpansionKind::Strip);
    if (!tip)
        return;
    // The position is set before the adjustment, which starts from it.
    tip->setPosition(convertTouchToNodeSpace(touch));
    tip->adjustTapTipsPosition(touch);
    addChild(tip, BIG_ZORDER);
}
