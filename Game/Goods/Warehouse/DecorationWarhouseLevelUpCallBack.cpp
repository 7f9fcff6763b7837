/*
 * Connects the general level-up procedure with the decoration warehouse. It supplies the context
 * to be paid for, passes a payment on to the warehouse controller as a request, and provides the
 * name and title to display. It keeps no levels of its own: the title asks the warehouse for them
 * each time.
 */
#include "Game/Goods/Warehouse/DecorationWarhouseLevelUpCallBack.h"

#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"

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

CLevelupContext* DecorationWarhouseLevelUpCallBack::getPaidContext() const
{
    return levelupContext;
}

void DecorationWarhouseLevelUpCallBack::savePayment(const LevelupPayment& payment)
{
    // Nothing is booked locally in this method. The payment's item, count and kind go out
    // unchanged.
    controllers()->getWarehouseController()->sendLevelUpDecorationWarehouseRequest(payment.item, payment.count,
                                                                                   payment.kind);
}

std::string DecorationWarhouseLevelUpCallBack::getName(bool asKey) const
{
    constexpr const char* key = "decoration_warehouse_name";
    // With asKey the caller gets the untranslated key, otherwise the text in the player's
    // language.
    return asKey ? key : Zentik::localized(key);
}

std::string DecorationWarhouseLevelUpCallBack::getLevelupTitle() const
{
    // The title names the places of the next level, not the current one. If the current level has
    // 10 and the next 20, the number filled in is 20.
    const int places = controllers()->getWarehouseController()->getDecorationWarehouseContext()->getNextLevelCapacity();
    return getApp()->getLocalizationManager()->getStringWithInt("decoration_warehouse_upgrade_title", places);
}
