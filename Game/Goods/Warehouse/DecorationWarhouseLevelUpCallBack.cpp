#include "Game/Goods/Warehouse/DecorationWarhouseLevelUpCallBack.h"

#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
void save(int itemId, int count, const char* payment)
{
    controllers()->getWarehouseController()->sendLevelUpDecorationWarehouseRequest(itemId, count, payment);
}

void levelupIfReady(CLevelupContext& context)
{
    if (context.checkWillLevelup())
        context.levelup();
}
}

DecorationWarhouseLevelUpCallBack::DecorationWarhouseLevelUpCallBack(CLevelupContext* context) : levelupContext(context)
{
}

DecorationWarhouseLevelUpCallBack::~DecorationWarhouseLevelUpCallBack() = default;

CLevelupContext* DecorationWarhouseLevelUpCallBack::getLevelupContext() const
{
    return levelupContext.get();
}

void DecorationWarhouseLevelUpCallBack::setLevelupContext(CLevelupContext* context)
{
    levelupContext = context;
}

bool DecorationWarhouseLevelUpCallBack::useGiftForLevelup(int itemId, int count)
{
    if (!levelupContext)
        return false;
    levelupIfReady(*levelupContext);
    save(itemId, count, "use_gift");
    getApp()->getEventCenter()->sigGameEvent(QMEvent("use_gift", std::to_string(itemId), 1));
    tellPanel(itemId, count);
    return true;
}

bool DecorationWarhouseLevelUpCallBack::useBarnItemForLevelup(int itemId, int count)
{
    return putIn("use_barn", itemId, count);
}

bool DecorationWarhouseLevelUpCallBack::useLabStoreItemForLevelup(int itemId, int count)
{
    return putIn("use_sterilebox", itemId, count);
}

bool DecorationWarhouseLevelUpCallBack::putIn(const char* from, int itemId, int count)
{
    if (!levelupContext)
        return false;
    levelupIfReady(*levelupContext);
    save(itemId, count, from);
    tellPanel(itemId, count);
    return true;
}

bool DecorationWarhouseLevelUpCallBack::buyItemForLevelup(int itemId, int count)
{
    if (!levelupContext)
        return false;
    levelupIfReady(*levelupContext);
    save(itemId, count, "spend_rc");
    return true;
}

bool DecorationWarhouseLevelUpCallBack::buyItemForLevelup(int itemId, int count, bool levelupNow)
{
    if (levelupNow && levelupContext)
        levelupContext->levelup();
    save(itemId, count, "spend_rc");
    return true;
}

bool DecorationWarhouseLevelUpCallBack::levelupBySpendRC(int amount)
{
    if (!levelupContext || !levelupContext->canLevelup())
        return false;
    levelupContext->levelup();
    save(0, amount, "spend_all");
    return true;
}

int DecorationWarhouseLevelUpCallBack::itemConsumedInLevelUp(int itemId)
{
    return levelupContext ? levelupContext->itemConsumedInLevelUp(itemId) : 0;
}

std::string DecorationWarhouseLevelUpCallBack::getName(bool asKey) const
{
    constexpr const char* key = "decoration_warehouse_name";
    return asKey ? key : Zentik::localized(key);
}

std::string DecorationWarhouseLevelUpCallBack::getLevelupTitle() const
{
    const int places = controllers()->getWarehouseController()->getDecorationWarehouseContext()->getNextLevelCapacity();
    return getApp()->getLocalizationManager()->getStringWithInt("decoration_warehouse_upgrade_title", places);
}
