/*
 * Drives cruiser upgrades by keeping the level known to the scripts and the context of the upgrade
 * panel in step. parseLevelUp loads requirements, rewards and progress. The entry points that
 * depend on the level first copy it into the context, and onLevelup carries a changed level back
 * to the scripts. The context is created here and calls back into this object.
 */
#include "Game/Objects/OuterMap/CruiserLevelupController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Objects/OuterMap/CruiserLevelupContext.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

CruiserLevelupController* CruiserLevelupController::sharedInstance()
{
    static Zentik::Lasting<CruiserLevelupController> one;
    return one.get();
}

CruiserLevelupController::CruiserLevelupController()
    : m_context(engine::Ref<CruiserLevelupContext>::adopt(new CruiserLevelupContext))
{
    m_context->setInitLevel(0);
    // The context reports back to this controller, so the link is made before anyone can ask for
    // the panel.
    m_context->setFeatureLevelupCallback(this);
}

CruiserLevelupController::~CruiserLevelupController() = default;

// The level, which the scripts know

void CruiserLevelupController::forget()
{
    // A negative level makes the context's getLevel ask the scripts again.
    constexpr int unknown = -1;
    m_context->clear();
    m_context->setLevel(unknown);
}

// Without this, the level cached for one player would still answer for the next.
static const OnPlayerChange forgetLevel([] { CruiserLevelupController::sharedInstance()->forget(); });

void CruiserLevelupController::parseLevelUp(Zentik::IDataObject* document)
{
    if (!document || !document->isDictionary())
        return;
    // Old data goes only after the document has passed the check, so an unusable document leaves
    // the present state alone.
    forget();
    Zentik::IDataObject* const upgrade = document->getObject("upgrade");
    if (upgrade && upgrade->isDictionary())
        m_context->parseLevelupConfig(upgrade->getObject("materials"));
    // A missing or malformed upgrade part is passed on too: the context then empties its reward
    // tables and returns false.
    m_context->parseLevelRewardData(upgrade);
    // Progress is parsed with the current level at 0. The actual level is put in later, by
    // tryLevelUp and the other methods that copy it from getLevel.
    m_context->setCurrentLevel(0);
    m_context->parseLevelupData(document->getObject("upgrading"));
}

void CruiserLevelupController::tryLevelUp()
{
    // canLevelup judges the context's current level, which may still be the 0 from parsing, so the
    // known level has to be set first.
    m_context->setCurrentLevel(m_context->getLevel());
    if (!m_context->canLevelup())
        return;
    m_context->updateAreaBaseForLevelup();
    m_context->showPanel();
}

int CruiserLevelupController::getMaxLevel()
{
    return m_context->getMaxLevel();
}

AreaBase* CruiserLevelupController::getDummyAreaBase()
{
    m_context->setCurrentLevel(m_context->getLevel());
    return m_context->getDummyAreaBase();
}

int CruiserLevelupController::itemConsumedInLevelUp(int itemId)
{
    // Consumption is asked for the level after the known one is set, for the same reason as in
    // tryLevelUp.
    m_context->setCurrentLevel(m_context->getLevel());
    return m_context->itemConsumedInLevelUp(itemId);
}

CLevelupContext* CruiserLevelupController::getPaidContext() const
{
    return m_context;
}

void CruiserLevelupController::savePayment(const LevelupPayment& payment)
{
    saveLevelup("cruisesUpgrade", payment.describe());
}

void CruiserLevelupController::onLevelup()
{
    // The context's current level is compared with the cached one to see whether anything changed.
    // With 4 against 3, the scripts are told 4 and the panel is shown. setMyCruiserLevel also
    // caches 4, so a repeated call finds them equal and stops.
    const int level = m_context->getCurrentLevel();
    if (level == m_context->getLevel())
        return;
    CruisersUtil::setMyCruiserLevel(level);
    CruisersUtil::showCruiserLayerWithName("createCruiserLevelUpPanel", "cruiserLevelUpPanel");
}

// What the panel shows

std::string CruiserLevelupController::getIconName() const
{
    return "panelui_cruise.png";
}

std::string CruiserLevelupController::getName(bool asKey) const
{
    constexpr const char* key = "cruise_name";
    return asKey ? key : Zentik::localized(key);
}

std::string CruiserLevelupController::getLevelupTitle() const
{
    // The title takes the current level as its number, whereas the subtitle describes what the
    // level after it brings.
    return getApp()->getLocalizationManager()->getStringWithInt("cruise_upgrade_level_up",
                                                                m_context->getCurrentLevel());
}

std::string CruiserLevelupController::getLevelupSubtitle() const
{
    return m_context->getLevelupRewardDesc();
}

bool CruiserLevelupController::isFeatureUnlocked() const
{
    return CruisersUtil::isCruiserUnlocked();
}

static const auto binding = engine::ScriptClass<CruiserLevelupController>("Game", "CruiserLevelupController")
                                .function("sharedInstance", &CruiserLevelupController::sharedInstance)
                                .method("tryLevelUp", &CruiserLevelupController::tryLevelUp)
                                .method("getLevelupContext", &CruiserLevelupController::getLevelupContext)
                                .method("getMaxLevel", &CruiserLevelupController::getMaxLevel)
                                .method("parseLevelUp", &CruiserLevelupController::parseLevelUp);
