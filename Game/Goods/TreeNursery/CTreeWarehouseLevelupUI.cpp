/*
 * Runs the warehouse's upgrade panel. init() loads the layout and creates the cells, and the
 * product cell reports its counts back through setProductNum(). While fewer products are collected
 * than required, the finish button is disabled and completion is refused; after that the base
 * class decides. Closing the panel records the material counts in an event, at most once per UTC
 * day.
 */
#include "Game/Goods/TreeNursery/CTreeWarehouseLevelupUI.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Game/Goods/TreeNursery/CTreeWarehouseLevelupCell.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Widget/Pieces.h"

CTreeWarehouseLevelupUI::CTreeWarehouseLevelupUI(AreaBase* object)
{
    init(object);
}

bool CTreeWarehouseLevelupUI::init(AreaBase* object)
{
    if (!object || !CBaseLayer::init())
        return false;
    m_area = object;
    if (const auto* const feature = dynamic_cast<const CLevelupDummyAreaBase*>(object))
        m_callback = feature->getFeatureLevelupCallback();
    addMask();
    recordAreaCurrentLevelState();
    for (const char* const sheet : {"warehouse.plist", "general.plist"})
        loadTextureSheet(sheet);
    if (!m_layout.load(this, {this, &CTreeWarehouseLevelupUI::menuCallBack}))
        return false;
    // The cells must exist before updateMenuItem() runs below, since createCell() sets the two
    // product counts. With both still at 0, the button wouldn't be held up.
    addCells(
        [&](const UpgradeCond& condition)
        {
            auto* const cell = new CTreeWarehouseLevelupCell;
            cell->createCell(condition, object, this);
            return cell;
        });
    initTitle();
    addTipLabelForCollectMachine();
    updateMenuItem();
    initRcBar();
    return true;
}

void CTreeWarehouseLevelupUI::setProductNum(int required, int collected)
{
    requiredProductNum = required;
    collectedProductNum = collected;
}

/// Products that are still to be collected hold the upgrade up: nothing can stand in for them.
void CTreeWarehouseLevelupUI::updateMenuItem()
{
    IncompleteLevelUpUI::updateMenuItem();
    engine::MenuItemSprite* const button = m_layout.getFinishButton();
    if (!button)
        return;
    // With 30 of 50 collected the upgrade is held up, with 50 of 50 it isn't. Without a product
    // condition both counts stay 0, and 0 < 0 is false.
    const bool isHeldUp = collectedProductNum < requiredProductNum;
    if (isHeldUp)
    {
        m_layout.showFinishButton(true);
        engine::Sprite* const gray = makeSprite("button_gray0.png");
        // The gray picture is stretched to cover the button: 100 wide on a button of 200 gives a
        // scale of 2.
        gray->setScaleX(button->getContentSize().width / gray->getContentSize().width);
        gray->setScaleY(button->getContentSize().height / gray->getContentSize().height);
        button->setDisabledImage(gray);
        // Only the two currency bits of the price type are kept. If isOneCurrency() rejects what
        // remains, the price is written as 0.
        const int currency = checkPriceType() & (PriceTypeRc | PriceTypeTc);
        m_layout.writePriceOnFinishButton(isOneCurrency(currency) ? getTotalRemainingPrice() : 0,
                                          currency == PriceTypeTc);
    }
    // This runs in both cases, so a button disabled earlier is enabled again once the count is
    // reached.
    button->setEnabled(!isHeldUp);
}

bool CTreeWarehouseLevelupUI::checkForCompleteBuilding(int itemId, int count, bool save)
{
    // Completed materials alone don't finish the upgrade: while products are lacking, the base
    // class isn't asked and only the button is refreshed.
    if (collectedProductNum >= requiredProductNum)
        return IncompleteLevelUpUI::checkForCompleteBuilding(itemId, count, save);
    updateMenuItem();
    return false;
}

// Closing, which tells once a day how far the player is

bool CTreeWarehouseLevelupUI::isSameDay(int64_t time, int64_t otherTime)
{
    constexpr int64_t day = 24 * 60 * 60;
    // Integer division gives the day's number, so 86399 is on day 0 and 86400 on day 1, although
    // they are a second apart.
    return time / day == otherTime / day;
}

void CTreeWarehouseLevelupUI::onMenuItemClose(engine::Object* sender)
{
    constexpr const char* key = "tree_warehouse_levelup_traking_time";
    // Closing may release the panel and its object, and the object's record is still read
    // afterwards, so both are held until the method returns.
    const engine::Ref<CTreeWarehouseLevelupUI> keep(this);
    const engine::Ref<AreaBase> object(m_area);
    CView::onMenuItemClose(sender);
    engine::UserDefaults* const defaults = engine::UserDefaults::instance();
    const int64_t now = QMGameStateController::getServerTime();
    // Without a stored time the default of 0 falls on the first day of 1970, so the first closing
    // counts as a new day.
    if (isSameDay(static_cast<int64_t>(defaults->getDouble(key, 0)), now))
        return;
    defaults->setDouble(key, static_cast<double>(now));
    defaults->flush();
    AreaData* const record = object ? object->m_areaData.get() : nullptr;
    if (!record || record->getUpgradeCondCount() < 1)
        return;
    engine::Array* const items = engine::Array::create();
    for (const UpgradeCond& condition : record->getCurrRequiredMaterials()->getConditions())
        if (condition.type != kRequireCollectProduct)
            items->addObject(
                actionParameters({{"item_id", std::to_string(condition.item_id)},
                                  {"qty_now", std::to_string(record->getCurrObtainedMaterialCount(condition.item_id))},
                                  {"qty_need", std::to_string(condition.qty)}}));
    engine::Dictionary* const info = engine::Dictionary::create();
    info->setObject(items, "item_transaction");
    QMGameStateController::instance()->addBIEvent("treenurse_level_board", info);
}
