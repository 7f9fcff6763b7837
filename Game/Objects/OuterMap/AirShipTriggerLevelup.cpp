#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Objects/OuterMap/AirShipTrigger.h"
#include "Game/Objects/OuterMap/FeatureLevelupSteps.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/HudTip.h"

namespace
{
constexpr FeatureLevelupSteps::Action action{"transferUpgrade", "item_id", "item_num"};
}

void AirShipTrigger::parse(Zentik::IDataObject* document)
{
    if (!document || !document->isDictionary())
        return;
    m_levelupContext->clear();
    Zentik::IDataObject* const upgrade = document->getObject("upgrade");
    m_hasLevelupData = upgrade && upgrade->isDictionary();
    if (!m_hasLevelupData)
        return;
    m_levelupContext->parseLevelupConfig(upgrade->getObject("setting"));
    Zentik::IDataObject* const data = upgrade->getObject("data");
    if (!data || !data->isDictionary())
        return;
    if (Zentik::IDataObject* const level = data->getObject("level"))
        m_levelupContext->setCurrentLevel(level->tryGetInt32());
    m_levelupContext->parseLevelupData(data->getObject("materials"));
}

int AirShipTrigger::getCurrentLevel()
{
    return m_levelupContext->getCurrentLevel();
}

void AirShipTrigger::tryLevelup()
{
    if (m_levelupContext->canLevelup())
        FeatureLevelupSteps::showPanel(m_levelupContext);
    else
        showFarmTip(Zentik::localized("air_transfer_no_ticket"));
}

void AirShipTrigger::onLevelup()
{
    const int level = getCurrentLevel();
    if (getApp()->getLuaService()->getEnabled())
        getApp()->getLuaService()->executeOnAvatarMileStoneProgress(QMEvent("", "airships_num", level));
    CLuaHelper::executeGlobalFunction("transfer/launcher.lua", "g_AirshipOnLevelup", {level});
}

int AirShipTrigger::itemConsumedInLevelUp(int itemId)
{
    return m_levelupContext->itemConsumedInLevelUp(itemId);
}

// What the player pays

bool AirShipTrigger::useGiftForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::useGift(m_levelupContext, action, itemId, count);
}

bool AirShipTrigger::useBarnItemForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::useBarnItem(m_levelupContext, action, itemId, count);
}

bool AirShipTrigger::useLabStoreItemForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::useLabStoreItem(m_levelupContext, action, itemId, count);
}

bool AirShipTrigger::buyItemForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::buyItem(m_levelupContext, action, itemId, count);
}

bool AirShipTrigger::buyItemForLevelup(int itemId, int count, bool levelupNow)
{
    return FeatureLevelupSteps::buyItem(m_levelupContext, action, itemId, count, levelupNow);
}

bool AirShipTrigger::levelupBySpendRC(int)
{
    if (!m_levelupContext->canLevelup())
        return false;
    m_levelupContext->levelup();
    QMGameStateController::instance()->saveAction(
        nullptr, "genericAction", action.method, actionParameters({{"type", "spend_all"}}), 1, getCurrentLevel(), true);
    return true;
}

// What the panel shows

std::string AirShipTrigger::getIconName() const
{
    return "airship.png";
}

std::string AirShipTrigger::getName(bool asKey) const
{
    constexpr const char* key = "air_transport_name";
    return asKey ? key : Zentik::localized(key);
}

std::string AirShipTrigger::getLevelupTitle() const
{
    return Zentik::localized("airline_unlock");
}

bool AirShipTrigger::isFeatureUnlocked() const
{
    return GlobalData::instance()->getPlayerData()->getLevel() >=
           controllers()->getSecondFarmController()->getContext()->getUnlockLevel();
}
