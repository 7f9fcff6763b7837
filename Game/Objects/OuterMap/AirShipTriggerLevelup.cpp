/*
 * Holds the station's levels: it reads them from a document, offers the upgrade and reports a
 * finished one. All of it works on the CLevelupContext that both stations share, so a level read
 * by one holds for the other. parse() fills the context, tryLevelup() opens its panel, and
 * onLevelup() passes the new level on to the scripts.
 */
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
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"

void AirShipTrigger::parse(Zentik::IDataObject* document)
{
    if (!document || !document->isDictionary())
        return;
    // A document that is no dictionary changes nothing. Any other clears the context first, so old
    // levels do not survive one without an upgrade section.
    m_levelupContext->clear();
    Zentik::IDataObject* const upgrade = document->getObject("upgrade");
    if (!upgrade || !upgrade->isDictionary())
        return;
    m_levelupContext->parseLevelupConfig(upgrade->getObject("setting"));
    Zentik::IDataObject* const data = upgrade->getObject("data");
    if (!data || !data->isDictionary())
        return;
    // Without this entry the level stays as clear() and the settings left it.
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
        m_levelupContext->showPanel();
    else
        showFarmTip(Zentik::localized("air_transfer_no_ticket"));
}

bool AirShipTrigger::hasLevels() const
{
    // With the constructor's starting level of 2, a highest level of 2 means there is nothing to
    // reach, and 3 means there is.
    return m_levelupContext->getMaxLevel() > m_levelupContext->getInitLevel();
}

CLevelupContext* AirShipTrigger::getPaidContext() const
{
    // Only the station that holds the callback answers with the context; the other one gives null,
    // so they do not both claim it.
    return m_levelupContext->getFeatureLevelupCallback() == this ? m_levelupContext : nullptr;
}

void AirShipTrigger::savePayment(const LevelupPayment& payment)
{
    saveLevelup("transferUpgrade", payment, getCurrentLevel());
}

void AirShipTrigger::onLevelup()
{
    const int level = getCurrentLevel();
    // The milestone needs a running script service, while the launcher is called in either case.
    if (getApp()->getLuaService()->getEnabled())
        getApp()->getLuaService()->executeOnAvatarMileStoneProgress(QMEvent("", "airships_num", level));
    CLuaHelper::executeGlobalFunction("transfer/launcher.lua", "g_AirshipOnLevelup", {level});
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
    // Reaching the level is enough: for an unlock level of 20, a player at 19 is refused and one
    // at 20 is let in. This differs from the farm's own isUnlocked(), which onClicked() asks.
    return GlobalData::instance()->getPlayerData()->getLevel() >=
           controllers()->getSecondFarmController()->getContext()->getUnlockLevel();
}
