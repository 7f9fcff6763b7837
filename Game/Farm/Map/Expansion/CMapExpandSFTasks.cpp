/*
 * Fills the task rows of the expansion panel, tells whether the tasks are done, and answers the
 * row buttons and taps for tips. Nodes are found by tag through find(), so a row number and a tag
 * can be turned into each other, and the button callbacks rely on that. setupTask() draws the rows
 * from the story's data, or hands the nodes to a script when the panel is scripted. setupRow()
 * stores in m_goTargets where a row's button leads, and onGoToStore() reads it back later. A skip
 * passes its row in m_skippedRow from the button through the reminder to the payment. Whatever
 * finishes a task should end in showUnlockingIfReady(), which brings out the hammer.
 */
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Platform/Log.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Graphics/ShakeAction.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/USER_PROPERTY_TYPE.h"
#include "Game/Farm/Map/Expansion/CMapExpandSF.h"
#include "Game/Farm/Map/Expansion/ExpandHandlers.h"
#include "Game/Farm/Map/Expansion/ExpandPanelTags.h"
#include "Game/Farm/Map/Expansion/ExpansionTasks.h"
#include "Game/Farm/Map/Expansion/MapTileController.h"
#include "Game/Farm/Map/NodeByTag.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"

#include <algorithm>
#include <cctype>
#include <cstdlib>
#include <string_view>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Sprite;
using std::string_view;

namespace
{
/// Of the first row. Tags of three digits grow by 10 with each row, those of four by 100.
enum RowPart : int
{
    RowIcon = 131,
    RowText = 132,
    RowProgress = 133,
    RowButtons = 134,
    RowCurrency = 135,
    RowDone = 136,
    RowTipMark = 138,
    RowIconPicture = 1311,
    RowCount = 1331,
    RowTotal = 1332,
    RowSkip = 1341,
    RowGo = 1342
};
// Rows beyond this have no nodes to draw into, but checkTasksCompleted() still counts their tasks.
constexpr int mostRows = 3;
constexpr int paperForOneRow = 16; ///< the next ones are for more
constexpr int perRow = 10;
constexpr int perRowBelow = 100;
constexpr int warningTag = 17;
constexpr int warningOrder = 6;
constexpr int kitchenId = 600000;
constexpr engine::Color3B brown{153, 51, 0};
constexpr engine::Color3B red{255, 0, 0};
constexpr engine::Color3B green{0, 102, 0};
constexpr engine::Color3B lightGreen{0, 150, 0};

CFontManager& fonts()
{
    return *CFontManager::shareFontManager();
}

void setCaption(Node* button, const char* text)
{
    const CFontManager::fontConfig font = fonts().getButtonFont(13);
    // A null button or one of another class is passed over, so callers needn't check what find()
    // gave them.
    if (auto* const item = dynamic_cast<MenuItemSprite*>(button))
        menuItemAddFontAndSelected(text, font.fontFile, font.size, item, true, true);
}
}

// Rows

const TaskData* CMapExpandSF::getTask() const
{
    return CTaskService::instance()->getStoryData(m_story->id);
}

int CMapExpandSF::getRowCount() const
{
    const TaskData* const task = getTask();
    // 0 without a task, which also keeps getSubTask() from using a null task, as no row is then in
    // range.
    return task ? std::min(static_cast<int>(task->getSubTaskDataCount()), mostRows) : 0;
}

SubTaskData* CMapExpandSF::getSubTask(int row) const
{
    return row >= 0 && row < getRowCount() ? getTask()->getSubTaskData(static_cast<unsigned>(row)) : nullptr;
}

bool CMapExpandSF::isOpen(int row) const
{
    const SubTaskData* const subTask = getSubTask(row);
    // A task paid off with RC may still be unfinished in the story, so both have to be asked.
    return subTask && isUnfinished(*m_story, *subTask) && !isSkippedByRc(*m_story, row);
}

Node* CMapExpandSF::find(int tag, int row) const
{
    // The step depends on the base tag, so pass the first row's tag and never one already moved
    // on. For row 2, RowText gives 132 + 2 * 10 = 152 and RowCount gives 1331 + 2 * 100 = 1531.
    return ::getNodeByTag(m_parts[TaskPanel].root, tag + row * (tag < RowIconPicture ? perRow : perRowBelow));
}

Node* CMapExpandSF::getSubTaskIcon(int row)
{
    return getSubTask(row) ? find(RowIcon, row) : nullptr;
}

void CMapExpandSF::setupTask()
{
    if (isScripted())
        return setupTaskByScript();
    // Comes before the rows are drawn, since they read the story's collected counts.
    CTaskService::instance()->getListener()->updateExpandTaskProgress(*m_story);
    for (int row = 0; row < mostRows; ++row)
    {
        // Hidden first because setupRow() only shows parts: without this, a second setup would
        // leave the buttons of a task that has been finished since.
        for (const int part : {RowButtons, RowCurrency, RowDone})
            if (Node* const node = find(part, row))
                node->setVisible(false);
        // The parent is switched rather than the icon, so that what lies beside the icon goes with
        // it.
        if (Node* const icon = find(RowIcon, row))
            icon->getParent()->setVisible(row < getRowCount());
        if (Node* const paper = ::getNodeByTag(m_parts[TaskPanel].root, paperForOneRow + row))
            paper->setVisible(row == std::max(getRowCount(), 1) - 1);
    }
    for (int row = 0; row < getRowCount(); ++row)
        setupRow(row);
    showTools(checkTasksCompleted(false));
}

void CMapExpandSF::showTools(bool visible)
{
    // Hiding also disables: ccTouchBegan() looks for touch areas only under visible roots, so a
    // hidden hammer can't be dragged.
    m_parts[Hammer].root->setVisible(visible);
    m_parts[Target].root->setVisible(visible);
}

void CMapExpandSF::setupRow(int row)
{
    constexpr int downloadPriority = 3;
    SubTaskData* const subTask = getSubTask(row);
    Node* const icon = find(RowIcon, row);
    Node* const text = find(RowText, row);
    if (!icon || !text)
        return;
    // The path may be null while the picture is still on its way; addIcon() then shows a waiting
    // animation until internetImageReady() brings the file.
    addIcon(getApp()->getResourceManager()->loadResourceForTaskIcon(subTask->getIconUrl(), downloadPriority), icon);
    // Asks for a moving sign only as long as no row has one. The last operand keeps the flag set
    // when a later row's call returns false.
    if (isConsumed(*subTask))
        m_hasMovingSign = addWarningSign(icon, warningOrder, warningTag, !m_hasMovingSign) || m_hasMovingSign;

    CFontManager::fontConfig font = fonts().getBodyTextFont(false);
    font.size = fonts().getFontSize(12);
    font.color = brown;
    text->removeAllChildren();
    addCaption(text, subTask->getText(), font, engine::HorizontalAlignment::Left);

    const char* caption = nullptr;
    // Has to come before setupSkipButton(), which reads m_goTargets[row] to decide whether the
    // group of buttons shows.
    m_goTargets[row] = findWayToItem(*subTask, caption);
    Node* const go = find(RowGo, row);
    if (go)
        go->setVisible(caption);
    if (caption)
        setCaption(go, caption);

    // A task with this filter counts as a single step, so its row reads 0/1 or 1/1 whatever its
    // total is.
    const bool isEither = string_view(subTask->getFilter()) == "size_x";
    const int total = subTask->getTotal();
    if (isOpen(row))
    {
        setupSkipButton(row, *subTask);
        // The story numbers its collected counts from 1, the rows start at 0.
        return setProgress(row, isEither ? "0" : std::to_string(m_story->getCollected(row + 1)),
                           isEither ? "/1" : "/" + std::to_string(total), red);
    }
    if (Node* const done = find(RowDone, row))
        done->setVisible(true);
    setProgress(row, isEither ? "1" : std::to_string(total), isEither ? "/1" : "/" + std::to_string(total), green);
}

/// Minus a guide's number, or an item that the shop or the kitchen has. The caption is null for 0.
int CMapExpandSF::findWayToItem(const SubTaskData& subTask, const char*& caption) const
{
    caption = nullptr;
    if (const int guide = subTask.getShowMe())
    {
        caption = "task_plow";
        return -guide;
    }
    const int item = getTaskItem(subTask);
    // Only the first character is looked at, and an empty filter is no number. The cast is needed
    // because isdigit() is undefined for negative char values.
    const bool isNumber = std::isdigit(static_cast<unsigned char>(*subTask.getFilter()));
    // Subtask ids start at 1, so the id less one is the row. A task already skipped gets no way to
    // its item.
    const StoreData* const record = isNumber && !isSkippedByRc(*m_story, subTask.getId() - 1)
                                        ? GlobalData::instance()->getStoreData(item)
                                        : nullptr;
    if (!record)
        return 0;
    int shopClass = -1;
    int kind = -1;
    ShopConfigImp::sharedConfigImp()->getTypeIdxAndKindNum(record->getType().c_str(), record->getStringValue("kind"),
                                                           shopClass, kind, ShopTypeToken);
    // Both values must have been found for the shop to count; the kitchen is tried only after
    // that.
    if (shopClass != -1 && kind != -1)
        caption = "task_go_to_shop";
    else if (record->getProducer() == kitchenId)
        caption = "kitchen_craft";
    return caption ? item : 0;
}

void CMapExpandSF::setupSkipButton(int row, SubTaskData& subTask)
{
    Node* const skip = find(RowSkip, row);
    Node* const buttons = find(RowButtons, row);
    Node* const currency = find(RowCurrency, row);
    if (!skip || !buttons || !currency)
        return;
    // Trading and skipping share one button, and trading wins. A price of 0 or less means the task
    // can't be skipped.
    const bool canTrade = canTradeForTask(subTask);
    const bool canSkip = !canTrade && subTask.getSpendRp() > 0;
    if (canTrade)
    {
        setCaption(skip, "letter_goExchange");
        // Sends the button to onTradeCoins() from now on; the cast requires the node with the
        // RowSkip tag to be a menu item.
        static_cast<engine::MenuItem*>(skip)->setTarget({this, &CMapExpandSF::onTradeCoins});
    }
    else if (canSkip)
        setCaption(skip,
                   getApp()->getLocalizationManager()->getStringWithInt("task_skip_for_rp", subTask.getSpendRp()));
    skip->setVisible(canTrade || canSkip);
    currency->setVisible(canSkip);
    // The go button lies in the same group, so a target alone is enough to show it.
    buttons->setVisible(canTrade || canSkip || m_goTargets[row]);
}

void CMapExpandSF::setProgress(int row, const std::string& count, const std::string& total,
                               const engine::Color3B& color)
{
    Node* const holder = find(RowProgress, row);
    if (!holder)
        return;
    // The old labels go first, or two nodes would carry the same tag and find() could return the
    // outdated one.
    holder->removeAllChildren();
    const CFontManager::fontConfig font = fonts().getBodyTextFont(true);
    const auto size = static_cast<float>(fonts().getFontSize(11));
    float x = 0;
    const auto add = [&](const std::string& text, const engine::Color3B& textColor, int tag)
    {
        Label* const label = Label::create(text, font.fontFile, size);
        const engine::Size& room = label->getContentSize();
        label->setColor(textColor);
        // x is the left edge of the next label, while a position is a label's middle. A count 40
        // wide is placed at 20, and the total then starts at 40.
        label->setPosition(x + room.width / 2, room.height / 2);
        holder->addChild(label, 0, tag);
        x += room.width;
    };
    // Tagged to match find(RowCount, row), which shakeSubTaskIcon() uses to make the number pulse.
    add(count, color, RowCount + perRowBelow * row);
    add(total, green, RowTotal + perRowBelow * row);
}

void CMapExpandSF::addIcon(const char* path, Node* holder)
{
    constexpr int iconOrder = 5;
    const engine::Size& size = holder->getContentSize();
    if (!path)
    {
        FX::addWaittingAnimation(holder, size.width / 2, size.height / 2);
        return;
    }
    FX::delWaittingAnimation(holder);
    // Gives the tag that find(RowIconPicture, row) looks for: the holder of row 1 has tag 141, so
    // its picture gets 1411. Removing that tag first makes a repeated call replace the picture.
    const int tag = holder->getTag() * perRow + 1;
    holder->removeChildByTag(tag);
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFileNameSafe(path);
    // Fits the width, and the height follows by the same factor: a picture 120 wide in a holder of
    // 60 is scaled by 0.5.
    icon->setScale(size.width / icon->getContentSize().width);
    icon->setPosition(size.width / 2, size.height / 2);
    holder->addChild(icon, iconOrder, tag);
}

void CMapExpandSF::internetImageReady(const char* path, const char* url, const char*)
{
    // Goes on after a match, since several rows may show the same picture. A null url ends the
    // loop at once.
    for (int row = 0; url && row < getRowCount(); ++row)
        if (string_view(getSubTask(row)->getIconUrl()) == url && find(RowIcon, row))
            addIcon(path, find(RowIcon, row));
}

void CMapExpandSF::removeWarningSignAction()
{
    if (!rememberWarningTapped())
        return;
    // The signs stay and merely stop moving. Every row is searched because m_hasMovingSign doesn't
    // say which one has the moving sign.
    for (int row = 0; row < mostRows; ++row)
        if (Node* const icon = find(RowIcon, row); icon && icon->childByTag(warningTag))
            icon->childByTag(warningTag)->stopAllActions();
}

// Rows that a script fills

void CMapExpandSF::setupTaskByScript()
{
    for (int row = 0; row < mostRows; ++row)
    {
        for (const int part : {RowButtons, RowCurrency, RowDone})
            if (Node* const node = find(part, row))
                node->setVisible(false);
        // The script gets the nodes by position: icon, text, progress, done mark, currency, button
        // group, go, skip. A node that isn't found leaves no gap, so those after it move up.
        engine::Array* const nodes = engine::Array::create();
        for (const int part : {RowIcon, RowText, RowProgress, RowDone, RowCurrency, RowButtons})
            if (Node* const node = find(part, row))
                nodes->addObject(node);
        for (const int part : {RowGo, RowSkip})
            if (auto* const button = dynamic_cast<engine::MenuItemImage*>(find(part, row)))
                nodes->addObject(button);
        setupSingleTask(row, nodes);
    }
    showTools(checkTasksCompleted(false));
}

void CMapExpandSF::setupSingleTask(int row, engine::Array* nodes)
{
    runHandler(kOnSetupTask, {row, engine::LuaValue(nodes, "Array")});
}

bool CMapExpandSF::checkTasksCompletedByScript(bool shake)
{
    const engine::Ref<engine::Object> answer = m_handlers->ask(kCheckTasksCompleted, {shake});
    const auto* const isComplete = dynamic_cast<engine::Boolean*>(answer.get());
    // No answer, or one that isn't a Boolean, counts as not complete.
    return isComplete && isComplete->getValue();
}

// Are they done?

bool CMapExpandSF::checkTasksCompleted(bool shake)
{
    if (isScripted())
        return checkTasksCompletedByScript(shake);
    const TaskData* const task = getTask();
    if (!task)
        return false;
    bool isComplete = true;
    // Walks the whole task and not just the drawn rows, and doesn't stop at the first open one, so
    // that each open row gets its shake.
    for (int row = 0; row < static_cast<int>(task->getSubTaskDataCount()); ++row)
    {
        if (!isUnfinished(*m_story, *task->getSubTaskData(static_cast<unsigned>(row))) || isSkippedByRc(*m_story, row))
            continue;
        isComplete = false;
        if (shake)
            shakeSubTaskIcon(row);
    }
    return isComplete;
}

void CMapExpandSF::shakeSubTaskIcon(int row)
{
    using namespace engine;
    constexpr float pulse = 0.25f;
    constexpr float strength = 3;
    if (row >= mostRows)
        return;
    if (Node* const count = find(RowCount, row))
        count->runAction(Sequence::create({ScaleTo::create(pulse, 2), ScaleTo::create(pulse, 1)}));
    Node* const icon = find(RowIconPicture, row);
    Node* const holder = find(RowIcon, row);
    // An icon that is already busy is left alone, so repeated calls don't pile shakes on top of
    // each other.
    if (!icon || icon->getRunningActionCount())
        return;
    // The last two steps take no time and put back the scale that addIcon() set and a rotation of
    // 0, whatever the shake left behind.
    icon->runAction(Sequence::create({ShakeAction::actionWithDuration(2 * pulse, strength, strength),
                                      ScaleTo::create(0, holder->getContentSize().width / icon->getContentSize().width),
                                      RotateTo::create(0, 0)}));
}

void CMapExpandSF::updateDialog()
{
    showUnlockingIfReady();
}

void CMapExpandSF::showUnlockingIfReady()
{
    // Does nothing while a task is open, so it may be called after any change; it never hides the
    // tools again.
    if (!checkTasksCompleted(false))
        return;
    playPart(Hammer, "idle");
    showTools(true);
    showGuideAnimation();
}

// Paying for a task

void CMapExpandSF::onSkipByRc(engine::Object* sender)
{
    if (isScripted())
        return;
    playClick();
    // Turns the button's tag back into its row: (1541 - 1341) / 100 = 2. The row is kept in a
    // member because the reminder's callback brings no argument.
    m_skippedRow = (static_cast<Node*>(sender)->getTag() - RowSkip) / perRowBelow;
    onPreSkipSubTask();
}

void CMapExpandSF::onPreSkipSubTask()
{
    if (const SubTaskData* const subTask = getSubTask(m_skippedRow))
        RCConsumeReminder::instance()->showReminderIfNeeded(subTask->getSpendRp(),
                                                            {this, &CMapExpandSF::onSkipSubTask});
}

void CMapExpandSF::onSkipSubTask()
{
    SubTaskData* const subTask = getSubTask(m_skippedRow);
    if (!subTask)
        return engine::reportAssertion(__FILE__, __func__, __LINE__, "no subtask to skip");
    // The row may have been closed by the time the reminder calls back; this keeps it from being
    // paid for again.
    if (!isOpen(m_skippedRow))
        return;
    if (skipByRc(*m_story, *subTask))
        return updateSkipSubTaskUI();
    GameScene::sharedInstance()->showShortage(subTask->getSpendRp(), kPropertyRc);
}

void CMapExpandSF::updateSkipSubTaskUI()
{
    const int row = m_skippedRow;
    for (const int part : {RowSkip, RowGo, RowCurrency})
        if (Node* const node = find(part, row))
            node->setVisible(false);
    Node* const panel = m_parts[TaskPanel].root;
    setNodeVisible(panel, true, RowDone + perRow * row);
    const std::string total = std::to_string(getSubTask(row)->getTotal());
    // The whole text goes in as the count, so that all of it is light green, for example 5/5; the
    // total is left empty.
    setProgress(row, total + "/" + total, "", lightGreen);
    controllers()->getMapTileController()->setStorySkipHistory(std::atoi(m_story->id.c_str()), row + 1);
    removeTodos(*m_story, row, ExpansionKind::Piece);
    // Comes last, since this may have been the last open task and the hammer can then appear
    // without a new setup.
    showUnlockingIfReady();
}

// Going where a task is done

void CMapExpandSF::onGoToStore(engine::Object* sender)
{
    if (isScripted())
        return;
    playClick();
    auto* const button = static_cast<Node*>(sender);
    const int row = (button->getTag() - RowGo) / perRowBelow;
    const SubTaskData* const subTask = getSubTask(row);
    if (!subTask)
        return;
    // The sign picks the way: below 0 a guide, above 0 an item for the kitchen or the shop, and 0
    // just closes the panel.
    const int target = m_goTargets[row];
    const int item = getTaskItem(*subTask);
    const StoreData* const record = GlobalData::instance()->getStoreData(target > 0 ? target : item);
    const int producer = record ? record->getProducer() : 0;
    if (target < 0)
    {
        // Undoes the minus sign and counts from 0: a target of -3 becomes guide 2.
        const int answer =
            CTaskGuideLayer::show(static_cast<TaskGuide>(-target - 1), subTask->getId(), std::atoi(m_story->id.c_str()),
                                  producer, item, 0, 0, subTask->getProperties(), 1);
        // Any answer but 0 keeps the panel open, with a tip on the button about the producer or,
        // without one, the item.
        if (answer)
        {
            if (CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(producer ? producer : item))
            {
                tip->setPosition(button->getContentSize().width / 2, button->getContentSize().height / 2);
                button->addChild(tip);
            }
            return;
        }
        m_centerNode = nullptr;
    }
    else if (target > 0 && producer == kitchenId)
        GameScene::sharedInstance()->showKitchenLayer(target, -1, true, false, nullptr);
    else if (target > 0)
        showInShop(target);
    // Set before the exit starts, as in unlockTile(). onTradeCoins() closes the panel without
    // setting it.
    m_isDone = true;
    playRemoveAnimationAndExit();
}

void CMapExpandSF::onTradeCoins(engine::Object*)
{
    if (isScripted())
        return;
    playClick();
    playRemoveAnimationAndExit();
    GameScene::sharedInstance()->showTradeCurrencyLayer(true);
}

// Tips

void CMapExpandSF::addTip(Node* tip, engine::Touch* touch)
{
    auto* const bubble = static_cast<CMaterialTapTipsLayer*>(tip);
    // In this layer's space, because the tip becomes its child and not a child of the row that was
    // tapped.
    bubble->setPosition(convertTouchToNodeSpace(touch));
    bubble->adjustTapTipsPosition(touch);
    addChild(bubble, BIG_ZORDER, ExpandPanelTag::itemTip);
}

void CMapExpandSF::checkIfShowTip(engine::Touch* touch)
{
    for (int row = 1; row < getRowCount(); ++row)
    {
        Node* const mark = find(RowTipMark, row);
        if (!mark || (touch && !containsTouchLocation(touch, mark)))
            continue;
        CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(getTaskItem(*getSubTask(row)));
        // Without a touch this is a mere test: a mark whose item has no tip is hidden, any other
        // stays as it is. Only the first mark found is tested.
        if (!tip || touch)
            mark->setVisible(tip);
        if (tip && touch)
            addTip(tip, touch);
        break;
    }
    for (int row = 0; touch && row < getRowCount(); ++row)
    {
        Node* const icon = find(RowIcon, row);
        if (!icon || !containsTouchLocation(touch, icon))
            continue;
        SubTaskData* const subTask = getSubTask(row);
        // A tap on the icon counts as having noticed the warning.
        if (isConsumed(*subTask))
            removeWarningSignAction();
        if (CMaterialTapTipsLayer* const tip = createTaskTip(*m_story, *subTask, row, ExpansionKind::Piece))
            addTip(tip, touch);
        return;
    }
}

void CMapExpandSF::showMaterialTip(engine::Touch* touch)
{
    for (int row = 0; row < mostRows; ++row)
    {
        Node* const group = find(RowIcon, row);
        if (!group || !containsTouchLocation(touch, group))
            continue;
        for (engine::Object* const child : *group->getChildren())
        {
            // In scripted rows the tag of a picture is the item's id; children with a tag of 0 or
            // less are skipped.
            const int item = static_cast<Node*>(child)->getTag();
            CMaterialTapTipsLayer* const tip = item > 0 ? CMaterialTapTipsLayer::create(item) : nullptr;
            if (!tip)
                continue;
            // The script gets the tip before it is placed. addTip() puts it under this layer, so
            // the list of children being walked here doesn't grow.
            runHandler(kOnShowTipsLayer, {engine::LuaValue(tip, "CMaterialTapTipsLayer"), row});
            group->setVisible(true);
            addTip(tip, touch);
        }
        return;
    }
}
