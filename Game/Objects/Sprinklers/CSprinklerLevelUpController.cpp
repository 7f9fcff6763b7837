/*
 * Keeps the sprinkler level of a farm in a CLevelupContext and supplies the upgrade panel with its
 * texts, icon and callbacks. Effects in percent come from a Lua script, or from a cached number
 * that scripts set. The binding at the end lets scripts feed in the configuration, the level and
 * that number. In the other direction, onLevelup tells the script of a new level, and savePayment
 * sends off what was paid.
 */
#include "Game/Objects/Sprinklers/CSprinklerLevelUpController.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr const char* script = "sprinkler/controller.lua";
constexpr int usualEffect = 15; ///< percent

// The integer questions of this class pass through here, each with its own fallback: 15 for an
// effect, 1 for the level.
int ask(const char* function, const CLuaHelper::Values& parameters, int fallback)
{
    return CLuaHelper::askInt(script, function, parameters, fallback);
}
}

// Every farm number other than SceneTypeDefault leads to the second object. It is built on the
// first such call and keeps that call's number in m_farm.
CSprinklerLevelUpController* CSprinklerLevelUpController::sharedInstance(int farm)
{
    // They live as long as the process: scripts and panels hold them until the very end.
    if (farm == SceneTypeDefault)
    {
        static auto* const first = new CSprinklerLevelUpController(farm);
        return first;
    }
    static auto* const second = new CSprinklerLevelUpController(farm);
    return second;
}

CSprinklerLevelUpController::CSprinklerLevelUpController(int farm)
    : m_pLevelupContext(engine::Ref<CLevelupContext>::adopt(new CLevelupContext)), m_farm(farm)
{
    // Both levels start at 1, like the fallback of getSprinklerLevel. The context calls back into
    // this object, so the object has to stay alive as long as the context may use it.
    m_pLevelupContext->setInitLevel(1);
    m_pLevelupContext->setCurrentLevel(1);
    m_pLevelupContext->setFeatureLevelupCallback(this);
}

CSprinklerLevelUpController::~CSprinklerLevelUpController() = default;

// The level, which scripts know

CLevelupDummyAreaBase* CSprinklerLevelUpController::getDummyAreaBase()
{
    return m_pLevelupContext->getDummyAreaBase();
}

void CSprinklerLevelUpController::setCurrentLevel(int level)
{
    m_pLevelupContext->setCurrentLevel(level);
}

int CSprinklerLevelUpController::getMaxLevel() const
{
    return m_pLevelupContext->getMaxLevel();
}

void CSprinklerLevelUpController::parseLevelupConfig(const char* json, int length)
{
    m_pLevelupContext->parseLevelupConfig(json, length);
}

void CSprinklerLevelUpController::parseLevelupData(const char* json, int length)
{
    m_pLevelupContext->parseLevelupData(json, length);
}

// Takes any level, not just the current one, because getLevelupSubtitle asks about the next. The
// farm goes along so that the script can tell the two objects apart.
int CSprinklerLevelUpController::getSprinklerLevelEffect(int level) const
{
    return ask("getSprinklerLevelEffect", {level, m_farm}, usualEffect);
}

int CSprinklerLevelUpController::getSprinklerLevel() const
{
    return ask("getSprinklerLevel", {m_farm}, 1);
}

// With the cache on, as it is at first, no script runs and the number last given to
// setCurrSprinklerEffect is returned, or 15 before that. Whoever changes the effect has to set the
// number again or turn the cache off, else the old percentage stays in use.
int CSprinklerLevelUpController::getCurrSprinklerEffect() const
{
    return m_bUseEffectCache ? m_currSprinklerEffect : ask("getCurrSprinklerEffect", {m_farm}, usualEffect);
}

// The upgrade panel

void CSprinklerLevelUpController::tryLevelUp()
{
    // When the context refuses, nothing opens and the caller is not told.
    if (m_pLevelupContext->canLevelup())
        m_pLevelupContext->showPanel();
}

std::string CSprinklerLevelUpController::getIconName() const
{
    return "panelui_sprinkler.png";
}

// The raw form is the localization key itself, the other one the text for the player.
std::string CSprinklerLevelUpController::getName(bool raw) const
{
    constexpr const char* key = "water_well_sprinkler";
    return raw ? key : Zentik::localized(key);
}

// The panel speaks of the level to be gained: at level 3 the text gets the number 4, and the
// subtitle gets the effect of level 4.
std::string CSprinklerLevelUpController::getLevelupTitle() const
{
    return getApp()->getLocalizationManager()->getStringWithInt("sprinkler_up_desc1",
                                                                m_pLevelupContext->getCurrentLevel() + 1);
}

std::string CSprinklerLevelUpController::getLevelupSubtitle() const
{
    const int effect = getSprinklerLevelEffect(m_pLevelupContext->getCurrentLevel() + 1);
    return getApp()->getLocalizationManager()->getStringWithInt("sprinkler_up_desc2", effect);
}

bool CSprinklerLevelUpController::isFeatureUnlocked() const
{
    return true;
}

// Here the context's level is passed as it stands, without the 1 that the panel's texts add.
void CSprinklerLevelUpController::onLevelup()
{
    CLuaHelper::executeGlobalFunction(script, "onSprinklerLevelUp", {m_pLevelupContext->getCurrentLevel(), m_farm});
}

// Payments

CLevelupContext* CSprinklerLevelUpController::getPaidContext() const
{
    return m_pLevelupContext;
}

// The farm shows twice in what is sent: as a string under "scene", and in the name of the command,
// which differs between the home farm and the others.
void CSprinklerLevelUpController::savePayment(const LevelupPayment& payment)
{
    engine::Dictionary* const parameters = payment.describe();
    parameters->setObject(engine::String::create(std::to_string(m_farm)), "scene");
    saveLevelup(m_farm == SceneTypeDefault ? "upgradeSprinkler" : "upgradeSecondFarmSprinkler", parameters);
}

void CSprinklerLevelUpController::sendUpgrade(int itemId, int count, const char* type)
{
    // A "spend_all" payment names no single item, so its id stays empty; for other types item 12
    // becomes "12". The string_view makes this a comparison of text, where == on two char pointers
    // would compare addresses. It also means that type must not be null.
    savePayment({type, std::string_view(type) == "spend_all" ? "" : std::to_string(itemId), count});
}

using Sprinklers = CSprinklerLevelUpController;

// Initializing this static registers the class, so no function has to be called for it. The two
// parse wrappers ignore the length that a script passes and take the string's own size, so the
// pointer and the length always match. addLevelupData accepts its arguments and does nothing.
static const auto binding =
    engine::ScriptClass<Sprinklers>("Game", "CSprinklerLevelUpController")
        .function("sharedInstance", &Sprinklers::sharedInstance)
        .method("tryLevelUp", &Sprinklers::tryLevelUp)
        .method("parseLevelupConfig", [](Sprinklers& self, const std::string& json, int /*length*/)
                { self.parseLevelupConfig(json.data(), static_cast<int>(json.size())); })
        .method("parseLevelupData", [](Sprinklers& self, const std::string& json, int /*length*/)
                { self.parseLevelupData(json.data(), static_cast<int>(json.size())); })
        .method("addLevelupData", [](Sprinklers&, const std::string&, int) {})
        .method("getLevelupContext", &Sprinklers::getLevelupContext)
        .method("setCurrentLevel", &Sprinklers::setCurrentLevel)
        .method("setCurrSprinklerEffect", &Sprinklers::setCurrSprinklerEffect)
        .method("setUseEffectCache", &Sprinklers::setUseEffectCache);
