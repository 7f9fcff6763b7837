/*
 * Keeps the player's choice in m_chosen, a map from item id to count, prices it and sells it
 * through the barn controller. Whatever changes the choice is followed by updateSelect, which
 * redraws the box for all, the cells in sight and the sell button. That button leads through
 * confirmSale and clickedButtonAtIndex to startSell, while sellItems goes to the sale without a
 * question. During a sale m_isSelling holds back onStoreProductChanged, which at other times trims
 * the choice, the list and any open panel as stocks change.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
#include "Game/Common/Audio/PlaySound.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/StoreCell.h"
#include "Game/Goods/Barn/StoreLayer.h"
#include "Game/Goods/Barn/StoreListLayer.h"
#include "Game/Goods/Barn/StoreSelectPanel.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/QMAlertWindowWithIdentifying.h"

#include <algorithm>
#include <utility>
#include <vector>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;

namespace
{
/// From so many kinds of goods on, the player types a word to sell them.
constexpr size_t kindsToTypeFor = 10;

ProduceData* asGoods(engine::Object* entry)
{
    return static_cast<ProduceData*>(entry);
}
}

// What is chosen

void StoreLayer::addSellProduct(ProduceData* goods, int count)
{
    if (!goods)
        return;
    // The count replaces an earlier one and isn't added to it. Entries are at least 1, so the size
    // of m_chosen is the number of kinds chosen.
    if (count > 0 && goods->canSell())
        m_chosen[goods->getId()] = count;
    else
        m_chosen.erase(goods->getId());
}

void StoreLayer::clearSell()
{
    m_chosen.clear();
}

int StoreLayer::getSelectProductNumber(int itemId) const
{
    const auto found = m_chosen.find(itemId);
    return found == m_chosen.end() ? 0 : found->second;
}

void StoreLayer::updateSellProductArr(int itemId)
{
    const auto found = m_chosen.find(itemId);
    if (found == m_chosen.end())
        return;
    // With 8 chosen and 5 left, 5 stay chosen; with none left the entry goes, so no zero remains
    // in the map.
    found->second = std::min(found->second, barn().getProductCount(itemId));
    if (found->second < 1)
        m_chosen.erase(found);
}

int64_t StoreLayer::getCoinsFor(const GoodsToSell& chosen)
{
    int64_t coins = 0;
    for (const auto& [itemId, count] : chosen)
        if (const ProduceData* const goods = barn().getProductData(itemId))
            coins += int64_t{std::min(goods->getNum(), count)} * goods->getSellFor();
    return coins;
}

int64_t StoreLayer::getSellCoinsSum()
{
    return getCoinsFor(m_chosen);
}

bool StoreLayer::hasGoodsToSell() const
{
    for (engine::Object* const entry : *m_products)
        if (asGoods(entry)->canSell())
            return true;
    return false;
}

/// To the last piece, and nothing else.
bool StoreLayer::isAllShownChosen() const
{
    size_t kinds = 0;
    for (engine::Object* const entry : *m_products)
    {
        const ProduceData* const goods = asGoods(entry);
        if (!goods->canSell())
            continue;
        if (getSelectProductNumber(goods->getId()) < goods->getNum())
            return false;
        ++kinds;
    }
    // Equal sizes mean that nothing from another tab is chosen: with 3 kinds shown in full and a
    // fourth chosen elsewhere, 3 against 4 gives false. So does a list without goods to sell.
    return kinds && kinds == m_chosen.size();
}

void StoreLayer::updateSelect(bool clearFirst)
{
    // In the view with small tiles the choice survives even when the caller asks to clear it.
    if (clearFirst && barn().getBarnViewType() == BarnViewClassic)
        clearSell();
    const bool isAll = isAllShownChosen();
    // The flag can only fall here. Choosing everything by hand marks the box, but doesn't make the
    // next tab choose all its goods.
    m_selectAllChecked = m_selectAllChecked && isAll;
    markButton(ButtonSelectAll, isAll);
    for (engine::Object* const entry : *m_products)
        if (StoreCell* const cell = cellOf(asGoods(entry)))
            cell->updateSelect();
    if (m_chosen.empty())
    {
        // With nothing chosen the button stays in sight, disabled, as long as the list has
        // something to sell.
        showSellButton(hasGoodsToSell(), false);
        setSellCaption(Zentik::localized("barn_select_button"));
    }
    else
        showCoins(isAll ? "sellall_button" : "sellselect_button", getSellCoinsSum());
}

int64_t StoreLayer::lightUpdateSelect()
{
    const int64_t coins = getSellCoinsSum();
    // A sum of 0 leaves the button as it was; the caller learns of it from the answer. Whether
    // everything is chosen isn't checked, so the caption is the one for a selection.
    if (coins > 0)
        showCoins("sellselect_button", coins);
    return coins;
}

void StoreLayer::showCoins(const char* caption, int64_t coins)
{
    showSellButton(true, true);
    setSellCaption(
        getApp()->getLocalizationManager()->getStringWithString(caption, GameUtil::formatNumber(coins).c_str()));
}

void StoreLayer::showSellButton(bool shown, bool enabled)
{
    MenuItemSprite* const sell = button(ButtonSell);
    if (!sell)
        return;
    // The controller can forbid selling altogether, which hides the button whatever the caller
    // wants.
    sell->setVisible(shown && barn().getCanSellItemInBarn());
    sell->setEnabled(enabled);
}

void StoreLayer::setSellCaption(const std::string& caption)
{
    const Node* const sell = button(ButtonSell);
    if (!sell || !m_sellCaption)
        return;
    // Leaves a margin of 10 scaled units in all; the caption starts from size 13 at most and
    // shrinks to fit the rest.
    const float room = sell->getContentSize().width - getApp()->getGraphicsContext()->adjustedScale(10);
    const auto largest = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(13));
    const int size =
        getApp()->getUIContext()->autofitString(caption.c_str(), room, m_sellCaption->getFontName().c_str(), largest);
    m_sellCaption->setFontSize(static_cast<float>(size));
    m_sellCaption->setString(caption);
}

void StoreLayer::onSelectAll(engine::Object*)
{
    // Nothing is chosen during the guide; the mark is only set back to the true state.
    if (isGuiding())
        return markButton(ButtonSelectAll, isAllShownChosen());
    // Goes by what is really chosen and not by the old flag, so a touch after choosing all by hand
    // clears the choice.
    m_selectAllChecked = !isAllShownChosen();
    refreshSelectAllWhenSwitchTable();
    // True would throw away in the classic view what was chosen just now.
    updateSelect(false);
}

void StoreLayer::refreshSelectAllWhenSwitchTable()
{
    // Without the flag this just empties the choice. With it, m_products must already hold the
    // goods of the new tab.
    clearSell();
    if (m_selectAllChecked)
        for (engine::Object* const entry : *m_products)
            addSellProduct(asGoods(entry), asGoods(entry)->getNum());
}

// The sale

void StoreLayer::onMenuItemSellAll(engine::Object*)
{
    if (isGuiding())
        return;
    playSound("panel_sell.mp3");
    // The tag keeps a second touch from stacking another question on the first.
    if (!m_chosen.empty() && !childByTag(OverlayConfirmation))
        confirmSale();
}

void StoreLayer::confirmSale()
{
    CQMLocalizationManager* const texts = getApp()->getLocalizationManager();
    const int64_t coins = getSellCoinsSum();
    Node* question = nullptr;
    // Kinds count here, not pieces: 9 kinds get a plain question whatever their amounts, 10 need
    // the typed word.
    if (m_chosen.size() < kindsToTypeFor)
    {
        const char* const key = isAllShownChosen() ? "barn_alert_content1_new" : "barn_alert_content2_new";
        QMAlertWindow* const alert =
            QMAlertWindow::create(texts->getStringWithLongLong(key, coins), this, "barn_alert_button", "cancel");
        alert->showIcon(IconType_Coins);
        question = alert;
    }
    else
    {
        const char* const word = Zentik::localized("input_text_confirm_sell_all_barn");
        question = QMAlertWindowWithIdentifying::create(
            Zentik::getFilledText("test_confirm_sell_all_barn_new", {GameUtil::formatNumber(coins), word}), this,
            Zentik::localized("button_confirm_sell_all_barn"), nullptr, word);
    }
    if (question)
        addChild(question, BIG_ZORDER, OverlayConfirmation);
}

void StoreLayer::clickedButtonAtIndex(int index, QMAlertWindow* alert)
{
    // Both kinds of windows report here; the tag tells the one about leaving from the question
    // about a sale.
    if (alert && alert->getTag() == OverlayLeaveAlert)
    {
        m_leaveAlert = nullptr;
        if (index == AlertButtonLeft)
            willClose();
        else if (index == AlertButtonRight && barn().getBarnViewType() == BarnViewClassic)
        {
            switchTab(BarnCategoryAll); // first: it brings back the controls of the present view
            onSwitchView(button(ButtonMiniView));
        }
        return;
    }
    if (index == AlertButtonOk)
        startSell();
}

void StoreLayer::startSell()
{
    // The choice is emptied before the sale, so the tab is drawn afterwards with nothing chosen.
    sell(std::exchange(m_chosen, {}));
}

void StoreLayer::sellItems(ProduceData* goods, int count)
{
    if (!goods || count < 1)
        return;
    // Only this item leaves the choice; other goods stay chosen for a later sale.
    m_chosen.erase(goods->getId());
    sell({{goods->getId(), count}});
}

void StoreLayer::sell(const GoodsToSell& goods)
{
    if (goods.empty())
        return;
    // Has to come before the sale: getCoinsFor caps by the stock, which the sale lowers.
    const int64_t coins = getCoinsFor(goods);
    // Counts the pieces of the whole barn, not just of the tab, less those to be sold. With 12
    // pieces held, selling 7 and 5 leaves 0, and the barn can be sold as a whole.
    int64_t left = 0;
    for (const auto& entry : *barn().getProductDict())
        left += asGoods(entry.value.get())->getNum();
    std::vector<int> ids;
    std::vector<int> counts;
    for (const auto& [itemId, count] : goods)
    {
        ids.push_back(itemId);
        counts.push_back(count);
        left -= count;
    }

    // Keeps onStoreProductChanged from trimming and reloading for each item sold; switchTab does
    // the work once at the end.
    m_isSelling = true;
    // The server already has what a skill brings, which is still on its way here: that isn't sold yet.
    if (left > 0 || SkillManager::sharedInstance()->isRunningSkill())
        barn().sellItemInBarn(ids, counts);
    else
        barn().sellAllInBarn();
    m_isSelling = false;

    for (engine::Object* const entry : *m_products)
        if (asGoods(entry)->getNum() < 1)
        {
            m_products->removeObject(entry);
            m_needResetOffset = true;
        }
    playCoinsFlyAnimation(coins);
    switchTab(m_currentTab);
    playSound("coin_add.mp3");
}

void StoreLayer::playCoinsFlyAnimation(int64_t coins)
{
    static constexpr int sums[] = {1000, 5000, 10000, 50000};
    flyCoins();
    // One flight starts at once, and each sum reached adds another: 12000 coins reach 1000, 5000
    // and 10000, which makes 4 flights in all.
    m_coinFlightsLeft = static_cast<int>(std::ranges::count_if(sums, [coins](int sum) { return coins >= sum; }));
    if (m_coinFlightsLeft > 0)
        schedule({this, &StoreLayer::playCoinsFlyAnimationDo});
}

void StoreLayer::playCoinsFlyAnimationDo(float)
{
    flyCoins();
    // The last flight stops the schedule, so playCoinsFlyAnimation can start it afresh.
    if (--m_coinFlightsLeft < 1)
        unschedule({this, &StoreLayer::playCoinsFlyAnimationDo});
}

void StoreLayer::flyCoins()
{
    constexpr int icons = 5;
    const Node* const counter = child(TagCoins);
    Node* const stage = m_panelRoot ? m_panelRoot->getParent() : nullptr;
    if (!counter || !stage)
        return;
    // Aims half a width to the left of the counter's position: at x 300 and 80 wide, that is 260.
    // The coins fly on the parent of the panel root, so both ends are converted to its space.
    const Point target =
        m_panelRoot->convertToWorldSpace(counter->getPosition() - Point(counter->getContentSize().width / 2, 0));
    GameUtil::playIconsFlyToAnimation(stage, stage->convertToNodeSpace(m_touchPoint), stage->convertToNodeSpace(target),
                                      "icon_coins.png", 0, BIGGER_ZORDER, icons, 0.5f);
}

// Goods that change meanwhile

void StoreLayer::onStoreProductChanged(int itemId, SceneType)
{
    if (m_isSelling)
        return;
    // Read before the trimming, to tell at the end whether the choice has changed.
    const int chosen = getSelectProductNumber(itemId);
    updateSellProductArr(itemId);
    // A strong reference, as the goods may leave m_products below and are still needed then.
    engine::Ref<ProduceData> shown;
    for (engine::Object* const entry : *m_products)
        if (asGoods(entry)->getId() == itemId)
            shown = asGoods(entry);
    const int left = barn().getProductCount(itemId);
    if (shown && left > 0)
    {
        if (StoreCell* const cell = cellOf(shown))
            cell->updateCountLabel(left);
    }
    else if (shown)
    {
        m_products->removeObject(shown);
        m_needResetOffset = true;
        // Taken before the reload, so the list can return to where the player had scrolled,
        // adjusted for a row that may have gone.
        const Point offset = m_table->getContentOffset();
        m_table->reloadData();
        m_table->setContentOffset(calculateContentOffset(offset));
    }
    // In the classic view a change to goods both shown and chosen drops the whole choice; other
    // changes leave the rest of it alone.
    updateSelect(shown && chosen);

    if (auto* const panel = GameScene::sharedInstance()->findPanel<StoreSelectPanel>("StoreSelectPanel"))
    {
        // The panel belongs to other goods, whose cell may have moved or gone out of sight with
        // the reload.
        if (panel->getItemID() != itemId)
            panel->moveToCell(cellOf(panel->getProduceData()));
        else if (left > 0)
            panel->updateAllNums();
        else
            panel->close();
    }
    // The question names a price for all of it.
    if (getSelectProductNumber(itemId) != chosen && childByTag(OverlayConfirmation))
    {
        removeChildByTag(OverlayConfirmation);
        showNotEnoughToSellAlert();
    }
}

void StoreLayer::showNotEnoughToSellAlert()
{
    // Several goods can change in a row; one notice at a time is enough.
    if (childByTag(OverlayNotEnough))
        return;
    QMAlertWindow* const alert =
        QMAlertWindow::create(Zentik::localized("not_enough_item_in_barn_to_sell"), nullptr, "OK");
    addChild(alert, BIG_ZORDER, OverlayNotEnough);
}
