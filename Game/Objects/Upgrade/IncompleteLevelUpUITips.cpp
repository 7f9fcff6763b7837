/*
 * Chooses the picture and the tip of a condition by its type. Items and coins are handled here,
 * while an event is looked up with findUpgradeEvent and answered by the functions of its row. An
 * empty text from getCondTips makes the cell show no tip.
 */
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Objects/Upgrade/UpgradeEvents.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/TapTipsUtil.h"
#include "Game/UI/Widget/IconNode.h"

using Zentik::localized;

namespace
{
constexpr float smallIcon = 0.8f;

/// What goes first onto a base for machines; 0 for other objects.
int getFirstComponent(int objectItemId)
{
    return controllers()->getCombineController()->getOneChildIdOfSlot(objectItemId, 1);
}

UpgradeTips getItemTips(int itemId)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return {};
    const char* const key = item->getStringValue("tap_tips_construction");
    const std::string name = item->getName();
    return {*key ? getApp()->getLocalizationManager()->getStringWithString(key, name.c_str())
                 : TapTipsUtil::getTapTips(item),
            name};
}
}

void IncompleteLevelUpUI::refreshUpgradeMaterialIcon(const UpgradeCond& condition, IconNode* icon, AreaData* record)
{
    if (!icon)
        return;
    const engine::Size& size = icon->getContentSize();
    switch (condition.type)
    {
    case kRequireConsumeItem:
        return icon->setIcon(IconType_Item, condition.item_id);
    case kRequireConsumeCoins:
    {
        icon->setIcon(IconType_Coins, 0);
        if (record && record->getUpgradeObtainedCount(condition) >= condition.qty)
            return; // paid: nothing is taken any more
        engine::Sprite* const warning = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_warn.png");
        warning->setScale(0.7f);
        // Both offsets come from the height: an icon 100 high gets the sign at 10, 80.
        warning->setPosition(0.1f * size.height, 0.8f * size.height);
        return icon->addChild(warning);
    }
    case kRequireProduceItem:
        // A condition with item id 0 shows the first component of the object. That needs the
        // record; without one the id stays 0.
        icon->setIcon(IconType_Item,
                      condition.item_id || !record ? condition.item_id : getFirstComponent(record->getId()));
        return icon->setScale(smallIcon);
    case kRequireEvent:
        // An unknown event leaves the icon as it is.
        if (const UpgradeEventKind* const event = findUpgradeEvent(condition.event.name))
        {
            // A copy, because the condition is const and a row may read qty: farm_level builds its
            // picture name from it, which gives st_level_0 without a record.
            UpgradeCond shown = condition;
            if (!record)
                shown.qty = 0; // no level to picture
            event->icon(shown, icon);
        }
        return;
    default:
        return;
    }
}

UpgradeTips IncompleteLevelUpUI::getCondTips(const UpgradeCond& condition, int objectItemId)
{
    switch (condition.type)
    {
    case kRequireConsumeCoins:
        return {localized("remind_task_consume"), ""};
    case kRequireProduceItem:
        // Only an object with a first component has something to explain; the others get an empty
        // text.
        return {getFirstComponent(objectItemId) > 0 ? localized("machine_upgrade_require_none") : "", ""};
    case kRequireEvent:
    {
        const UpgradeEventKind* const event = findUpgradeEvent(condition.event.name);
        return {event ? event->tip(condition) : "", ""};
    }
    default:
        // Conditions that consume an item end up here too. An unknown item gives empty texts.
        return getItemTips(condition.item_id);
    }
}
