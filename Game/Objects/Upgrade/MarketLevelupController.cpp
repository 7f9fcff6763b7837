/*
 * Keeps one context for each side of the market and passes requests on to the side that was named
 * last. parseLevelUp fills both contexts, then checkWillLevelUp or tryLevelUp stores the type and
 * brings that side's level in line with the scripts. Payments, titles and onLevelup carry no type
 * of their own, so they depend on the stored one.
 */
#include "Game/Objects/Upgrade/MarketLevelupController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/MarketLevelupContext.h"
#include "Game/Objects/Upgrade/MarketUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"

#include <algorithm>

using Zentik::IDataObject;

MarketLevelupController* MarketLevelupController::sharedInstance()
{
    // It lives as long as the process: scripts and panels hold it until the very end.
    static auto* const instance = new MarketLevelupController;
    return instance;
}

MarketLevelupController::MarketLevelupController()
    : m_normalContext(engine::Ref<MarketLevelupContext>::adopt(new MarketLevelupContext(true))),
      m_rareContext(engine::Ref<MarketLevelupContext>::adopt(new MarketLevelupContext(false)))
{
    // Both sides report to this one callback, which tells them apart by m_marketType alone.
    for (MarketLevelupContext* const side : {m_normalContext.get(), m_rareContext.get()})
    {
        side->setInitLevel(0);
        side->setCurrentLevel(0);
        side->setFeatureLevelupCallback(this);
    }
}

MarketLevelupController::~MarketLevelupController() = default;

void MarketLevelupController::forget()
{
    // The stored market type stays, so later calls without a type still go to the same side.
    m_normalContext->clear();
    m_rareContext->clear();
}

// The lambda looks the controller up when it runs, and sharedInstance() builds it then if nobody
// has asked for it before.
static const OnPlayerChange forgetLevels([] { MarketLevelupController::sharedInstance()->forget(); });

void MarketLevelupController::parseLevelUp(IDataObject* market)
{
    // Data of the wrong shape changes nothing, because this test comes before forget().
    if (!market || !market->isDictionary())
        return;
    forget(); // or one side would keep what it needed and had before
    if (IDataObject* const setting = market->getObject("setting"))
    {
        m_normalContext->parseLevelupConfig(setting->getObject("market_capacity"));
        m_rareContext->parseLevelupConfig(setting->getObject("market_rare_capacity"));
    }
    m_normalContext->setInitCapacity(market->tryGetInt32("init_capacity", 0));
    m_rareContext->setInitCapacity(market->tryGetInt32("init _rare_capacity", 0));
    IDataObject* const data = market->getObject("data");
    // Without saved progress both sides stay as forget() and the settings left them.
    if (IDataObject* const progress = data ? data->getObject("upgrade") : nullptr)
    {
        m_normalContext->parseLevelupData(progress->getObject("normal"));
        m_rareContext->parseLevelupData(progress->getObject("rare"));
    }
}

// The side of the market

bool MarketLevelupController::getIsNormal() const
{
    // The type is empty until the first call that names one, and an empty type means the rare
    // side.
    return m_marketType == "normal";
}

MarketLevelupContext* MarketLevelupController::getLevelupContext(bool normal) const
{
    return normal ? m_normalContext : m_rareContext;
}

int MarketLevelupController::getMaxLevel() const
{
    return getLevelupContext(getIsNormal())->getMaxLevel();
}

CLevelupDummyAreaBase* MarketLevelupController::getDummyAreaBase()
{
    return getLevelupContext(getIsNormal())->getDummyAreaBase();
}

bool MarketLevelupController::checkWillLevelUp(const char* type)
{
    // This check also switches the active side, for a null type to the rare one. Whoever calls it
    // while a panel is open changes where that panel's payments go.
    m_marketType = type ? type : "";
    MarketLevelupContext* const side = getLevelupContext(getIsNormal());
    side->setCurrentLevel(MarketUtil::getCurrentCapacity(getIsNormal()));
    side->updateObtainedInfo();
    return side->checkWillLevelup();
}

void MarketLevelupController::tryLevelUp(const char* type)
{
    m_marketType = type ? type : "";
    MarketLevelupContext* const side = getLevelupContext(getIsNormal());
    // The level must be fresh before canLevelup() is asked, since the scripts hold the real
    // capacity and it may have changed since the last call.
    side->setCurrentLevel(MarketUtil::getCurrentCapacity(getIsNormal()));
    if (!side->canLevelup())
        return;
    // The dummy object is updated first, so that the panel opens on the present level.
    side->updateAreaBaseForLevelup();
    side->showPanel();
}

// Payments

CLevelupContext* MarketLevelupController::getPaidContext() const
{
    // Chosen at the moment of paying, not when the panel was opened.
    return getLevelupContext(getIsNormal());
}

void MarketLevelupController::savePayment(const LevelupPayment& payment)
{
    if (payment.isForAll() && payment.count < 1) // the server sees by itself that nothing is missing
        return;
    engine::Dictionary* const parameters = actionParameters(
        {{"market_type", m_marketType}, {"qty", std::to_string(payment.count)}, {"item_type", payment.kind}});
    // A payment for everything names no item. One for a single item is sent even with a count of
    // 0, as the test above lets it pass.
    if (!payment.isForAll())
        parameters->setObject(engine::String::create(payment.item), "itemid");
    saveLevelup("addUpgradeMarketMaterial", parameters);
}

// The new level

/// Both the context and the panel may tell of one level: the scripts' capacity rises once.
void MarketLevelupController::onLevelup()
{
    const bool isNormal = getIsNormal();
    const int capacity = MarketUtil::getCurrentCapacity(isNormal);
    // With capacity 4 and a context at 5 the scripts are told 5. Once they have taken it, a second
    // call finds capacity 5, gets min(6, 5) = 5 and does nothing. A context that is further ahead,
    // say at 7, still moves the capacity by one step.
    const int level = std::min(capacity + 1, getLevelupContext(isNormal)->getCurrentLevel());
    if (level != capacity)
        MarketUtil::onMarketLevelUp(level, isNormal);
}

// What the panel shows

std::string MarketLevelupController::getIconName() const
{
    return "panelui_shelves_01.png";
}

std::string MarketLevelupController::getName(bool asKey) const
{
    // The key serves where the name is stored, as for the owner of a to-do entry; the translation
    // is for display.
    constexpr const char* key = "sell_upgrade_useGift";
    return asKey ? key : Zentik::localized(key);
}

std::string MarketLevelupController::getLevelupTitle() const
{
    return getApp()->getLocalizationManager()->getStringWithInt("sell_upgrader_title",
                                                                getLevelupContext(getIsNormal())->getCurrentLevel());
}

// Scripts call these by the quoted names, so a renamed method must keep its string here.
static const auto binding = engine::ScriptClass<MarketLevelupController>("Game", "MarketLevelupController")
                                .function("sharedInstance", &MarketLevelupController::sharedInstance)
                                .method("tryLevelUp", &MarketLevelupController::tryLevelUp)
                                .method("checkWillLevelUp", &MarketLevelupController::checkWillLevelUp)
                                .method("parseLevelUp", &MarketLevelupController::parseLevelUp);
