#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CUIContext.h"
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
#include <numeric>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Point;

namespace
{
/// From so many kinds of goods on, the player types a word to sell them.
constexpr int kindsToTypeFor = 10;

void play(const char* sound)
{
    getApp()->getAudioService()->playEffect(sound);
}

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
    const auto place = std::ranges::find(m_selectedIds, goods->getId()) - m_selectedIds.begin();
    const bool isChosen = place < static_cast<ptrdiff_t>(m_selectedIds.size());
    if (count < 1 || !goods->canSell())
    {
        if (!isChosen)
            return;
        m_selectedIds.erase(m_selectedIds.begin() + place);
        m_selectedCounts.erase(m_selectedCounts.begin() + place);
    }
    else if (isChosen)
        m_selectedCounts[static_cast<size_t>(place)] = count;
    else
    {
        m_selectedIds.push_back(goods->getId());
        m_selectedCounts.push_back(count);
    }
}

void StoreLayer::clearSell()
{
    m_selectedIds.clear();
    m_selectedCounts.clear();
}

int StoreLayer::getSelectProductNumber(int itemId) const
{
    const auto found = std::ranges::find(m_selectedIds, itemId);
    return found == m_selectedIds.end() ? 0 : m_selectedCounts[static_cast<size_t>(found - m_selectedIds.begin())];
}

void StoreLayer::updateSellProductArr(int itemId)
{
    const auto found = std::ranges::find(m_selectedIds, itemId);
    if (found == m_selectedIds.end())
        return;
    const auto count = m_selectedCounts.begin() + (found - m_selectedIds.begin());
    *count = std::min(*count, barn().getProductCount(itemId));
    if (*count > 0)
        return;
    m_selectedCounts.erase(count);
    m_selectedIds.erase(found);
}

int64_t StoreLayer::getSellCoinsSum()
{
    int64_t coins = 0;
    for (size_t i = 0; i < m_selectedIds.size(); ++i)
        if (const ProduceData* const goods = barn().getProductData(m_selectedIds[i]); goods && goods->canSell())
            coins += int64_t{std::min(goods->getNum(), m_selectedCounts[i])} * goods->getSellFor();
    return coins;
}

int64_t StoreLayer::getShownCoinsSum() const
{
    int64_t coins = 0;
    for (engine::Object* const entry : *m_products)
        if (const ProduceData* const goods = asGoods(entry); goods->canSell())
            coins += int64_t{goods->getNum()} * goods->getSellFor();
    return coins;
}

/// What was chosen in another tab may be worth just as much as all that shows.
bool StoreLayer::isAllShownChosen() const
{
    for (engine::Object* const entry : *m_products)
        if (const ProduceData* const goods = asGoods(entry);
            goods->canSell() && getSelectProductNumber(goods->getId()) < goods->getNum())
            return false;
    return true;
}

void StoreLayer::updateSelect(bool clearFirst)
{
    if (clearFirst && barn().getBarnViewType() == BarnViewClassic)
        clearSell();
    const int64_t chosen = getSellCoinsSum();
    const int64_t shown = getShownCoinsSum();
    m_isAllSelected = m_selectAllChecked = !m_selectedIds.empty() && chosen == shown && isAllShownChosen();
    markButton(ButtonSelectAll, m_selectAllChecked);
    if (m_selectedIds.empty())
    {
        showSellButton(shown != 0, false);
        setSellCaption(Zentik::localized("barn_select_button"));
    }
    else if (chosen > 0)
    {
        showSellButton(true, true);
        setSellCaption(getApp()->getLocalizationManager()->getStringWithString(
            m_isAllSelected ? "sellall_button" : "sellselect_button", GameUtil::formatNumber(chosen).c_str()));
    }
}

int64_t StoreLayer::lightUpdateSelect()
{
    const int64_t coins = getSellCoinsSum();
    if (coins > 0)
    {
        showSellButton(true, true);
        markButton(ButtonSelectAll, false);
        setSellCaption(getApp()->getLocalizationManager()->getStringWithString("sellselect_button",
                                                                               GameUtil::formatNumber(coins).c_str()));
    }
    return coins;
}

void StoreLayer::showSellButton(bool shown, bool enabled)
{
    MenuItemSprite* const sell = button(ButtonSell);
    if (!sell)
        return;
    sell->setVisible(shown && barn().getCanSellItemInBarn());
    sell->setEnabled(enabled);
}

void StoreLayer::setSellCaption(const std::string& caption)
{
    const Node* const sell = button(ButtonSell);
    if (!sell || !m_sellCaption)
        return;
    const float room = sell->getContentSize().width - getApp()->getGraphicsContext()->adjustedScale(10);
    const auto largest = static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(13));
    const int size =
        getApp()->getUIContext()->autofitString(caption.c_str(), room, m_sellCaption->getFontName().c_str(), largest);
    m_sellCaption->setFontSize(static_cast<float>(size));
    m_sellCaption->setString(caption);
}

void StoreLayer::onSelectAll(engine::Object*)
{
    if (isGuiding())
        return markButton(ButtonSelectAll, m_selectAllChecked);
    m_selectAllChecked = !m_selectAllChecked;
    refreshSelectAllWhenSwitchTable();
    updateSelect(false);
}

void StoreLayer::refreshSelectAllWhenSwitchTable()
{
    clearSell();
    for (int i = 0; i < m_products->count(); ++i)
    {
        ProduceData* const goods = asGoods(m_products->objectAtIndex(i));
        goods->setSelected(m_selectAllChecked && goods->canSell());
        addSellProduct(goods, goods->getIsSelected() ? goods->getNum() : 0);
        if (auto* const cell = dynamic_cast<StoreCell*>(m_table->cellAtIndex(static_cast<unsigned>(i))))
            cell->updateSelect(false);
    }
}

// The sale

void StoreLayer::onMenuItemSellAll(engine::Object*)
{
    if (isGuiding())
        return;
    play("panel_sell.mp3");
    const bool isClassic = barn().getBarnViewType() == BarnViewClassic;
    for (engine::Object* const entry : *m_products)
        if (ProduceData* const goods = asGoods(entry); m_isAllSelected || (isClassic && goods->getIsSelected()))
            addSellProduct(goods, goods->getNum());
    if (!m_selectedIds.empty() && !childByTag(OverlayConfirmation))
        confirmSale(static_cast<int>(m_selectedIds.size()));
}

void StoreLayer::confirmSale(int kinds)
{
    CQMLocalizationManager* const texts = getApp()->getLocalizationManager();
    const int64_t coins = getSellCoinsSum();
    Node* question = nullptr;
    if (kinds < kindsToTypeFor)
    {
        const char* const key = m_isAllSelected ? "barn_alert_content1_new" : "barn_alert_content2_new";
        question = QMAlertWindow::create(texts->getStringWithLongLong(key, coins), this, "barn_alert_button", "cancel");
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
    if (index != AlertButtonOk)
        return;
    startSell();
    m_selectAllChecked = false;
    markButton(ButtonSelectAll, false);
}

void StoreLayer::startSell()
{
    const int64_t coins = getSellCoinsSum();
    barn().setSellingProductId(0);
    if (m_selectedIds.empty())
        return;
    int64_t held = 0;
    for (const auto& entry : *barn().getProductDict())
        held += asGoods(entry.value.get())->getNum();
    const int64_t chosen = std::accumulate(m_selectedCounts.begin(), m_selectedCounts.end(), int64_t{0});

    m_isSelling = true;
    // The server already has what a skill brings, which is still on its way here: that isn't sold yet.
    if (chosen < held || SkillManager::sharedInstance()->isRunningSkill())
        barn().sellItemInBarn(m_selectedIds, m_selectedCounts);
    else
        barn().sellAllInBarn();
    m_isSelling = false;
    clearSell();
    playSale(coins);
}

void StoreLayer::sellItems(ProduceData* goods, int count)
{
    if (!goods || count < 1)
        return;
    const int64_t coins = int64_t{count} * goods->getSellFor();
    barn().setSellingProductId(0);
    m_isSelling = true;
    barn().sellItemInBarn(std::vector{goods->getId()}, std::vector{count});
    m_isSelling = false;
    playSale(coins);
}

void StoreLayer::playSale(int64_t coins)
{
    playCoinsFlyAnimation(coins);
    switchTab(m_currentTab);
    updateSelect(false);
    play("coin_add.mp3");
}

void StoreLayer::playCoinsFlyAnimation(int64_t coins)
{
    static constexpr int sums[] = {1000, 5000, 10000, 50000};
    flyCoins();
    m_coinFlightsLeft = static_cast<int>(std::ranges::count_if(sums, [coins](int sum) { return coins >= sum; }));
    if (m_coinFlightsLeft > 0)
        schedule({this, &StoreLayer::playCoinsFlyAnimationDo});
}

void StoreLayer::playCoinsFlyAnimationDo(float)
{
    flyCoins();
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
    const Point target =
        m_panelRoot->convertToWorldSpace(counter->getPosition() - Point(counter->getContentSize().width / 2, 0));
    GameUtil::playIconsFlyToAnimation(stage, stage->convertToNodeSpace(m_touchPoint), stage->convertToNodeSpace(target),
                                      "icon_coins.png", 0, BIGGER_ZORDER, icons, 0.5f);
}

// Goods that change meanwhile

void StoreLayer::onStoreProductChanged(int itemId, SceneType)
{
    const bool hadSelection = !m_selectedIds.empty();
    if (!m_isSelling)
        updateSellProductArr(itemId); // chosen goods may stand in another tab
    engine::Ref<ProduceData> shown;
    for (engine::Object* const entry : *m_products)
        if (asGoods(entry)->getId() == itemId)
            shown = asGoods(entry);
    if (!shown || !m_table)
        return;

    const int left = barn().getProductCount(itemId);
    if (m_isSelling)
    {
        if (left < 1)
            m_products->removeObject(shown);
        m_needResetOffset = true;
        return;
    }

    const bool wasChosen = shown->getIsSelected() && shown->canSell();
    if (left > 0)
    {
        if (StoreCell* const cell = cellOf(shown))
            cell->updateCountLabel(left);
    }
    else
    {
        m_products->removeObject(shown);
        m_needResetOffset = true;
        const Point offset = m_table->getContentOffset();
        m_table->reloadData();
        m_table->setContentOffset(calculateContentOffset(offset));
    }
    updateSelect(false);

    if (auto* const panel = GameScene::sharedInstance()->findPanel<StoreSelectPanel>("StoreSelectPanel"))
    {
        if (panel->getItemID() != itemId)
            panel->moveToCell(cellOf(panel->getProduceData()));
        else if (left > 0)
            panel->updateAllNums();
        else
            panel->close();
    }

    if (!wasChosen || itemId == barn().getSellingProductId())
        return;
    updateSelect(true);
    if (m_selectedIds.empty())
        refreshSelectAllWhenSwitchTable(); // The marks go, too.
    if (hadSelection && m_selectedIds.empty() && childByTag(OverlayConfirmation))
    {
        removeChildByTag(OverlayConfirmation);
        showNotEnoughToSellAlert();
    }
}

void StoreLayer::showNotEnoughToSellAlert()
{
    if (childByTag(OverlayNotEnough))
        return;
    QMAlertWindow* const alert =
        QMAlertWindow::create(Zentik::localized("not_enough_item_in_barn_to_sell"), nullptr, "OK");
    addChild(alert, BIG_ZORDER, OverlayNotEnough);
}
