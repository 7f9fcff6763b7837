/*
 * Fills one condition cell of the upgrade panel and answers taps on it. A condition on collected
 * products gets its own card, with the count taken from TreeWarehouse, while other types go
 * through the base class. createCell() also passes the required and shown counts to the panel,
 * whose finish button depends on them.
 */
#include "Game/Goods/TreeNursery/CTreeWarehouseLevelupCell.h"

#include "Engine/Input/Touch.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/TreeNursery/CTreeWarehouseLevelupUI.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Tip/CMaterialTapTipsLayer.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

namespace
{
constexpr int iconTag = 100;
}

void CTreeWarehouseLevelupCell::createCell(const UpgradeCond& condition, AreaBase* object,
                                           CTreeWarehouseLevelupUI* panel)
{
    if (condition.type != kRequireCollectProduct)
        return setUp(condition, object, panel);
    m_condition = condition;
    m_area = object;
    m_panel = panel;
    // m_condition has to be set before this, because getObtainedCountInt() picks its source by the
    // condition's type. The result is capped at the requirement: 70 collected of 50 required shows
    // as 50.
    const int shown = std::min(getObtainedCountInt(), condition.qty);
    object->m_areaData->setCurrObtainedMaterialCount("0", shown);
    panel->setProductNum(condition.qty, shown);
    m_card.create(this);
    m_card.writeName(Zentik::localized("treehouse_upgrade_fruits"));
    m_card.writeCount(shown, condition.qty);
    addProgressBar();
    engine::Sprite* const icon = makeSprite("Tree_Wharehouse_icon05.png");
    const engine::Size& size = m_card.getBackground()->getContentSize();
    icon->setPosition(0.5f * size.width, 0.55f * size.height);
    m_card.getBackground()->addChild(icon, 0, iconTag);
}

int CTreeWarehouseLevelupCell::getObtainedCountInt()
{
    return m_condition.type == kRequireCollectProduct ? TreeWarehouse::getProductCollectNum()
                                                      : IncompleteLevelUpUICell::getObtainedCountInt();
}

void CTreeWarehouseLevelupCell::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    engine::Node* const icon = m_card.getBackground() ? m_card.getBackground()->childByTag(iconTag) : nullptr;
    // The tagged icon is added only for the product condition in createCell(); without it the base
    // class handles the tap.
    if (!icon)
        return IncompleteLevelUpUICell::ccTouchEnded(touch, event);
    if (!containsTouchLocation(touch, icon))
        return;
    constexpr int noItem = -1;
    CMaterialTapTipsLayer* const tip = CMaterialTapTipsLayer::create(
        noItem, getApp()->getLocalizationManager()->getStringWithInt("treehouse_upgrade_fruits_tip", m_condition.qty),
        nullptr, 3);
    if (!tip)
        return;
    GameScene* const farm = GameScene::sharedInstance();
    // The touch is converted to the farm's coordinates because the tip becomes a child of the
    // farm, not of this cell.
    tip->setPosition(farm->convertTouchToNodeSpace(touch));
    tip->adjustTapTipsPosition(touch);
    farm->addChild(tip, BIGGER_ZORDER);
}
