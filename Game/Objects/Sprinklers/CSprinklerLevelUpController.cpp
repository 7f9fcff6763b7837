#include "Game/Objects/Sprinklers/CSprinklerLevelUpController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

namespace
{
constexpr const char* script = "sprinkler/controller.lua";
constexpr int usualEffect = 15; ///< percent

int ask(const char* function, const CLuaHelper::Values& parameters, int fallback)
{
    return CLuaHelper::askInt(script, function, parameters, fallback);
}
}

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

int CSprinklerLevelUpController::itemConsumedInLevelUp(int itemId)
{
    return m_pLevelupContext->itemConsumedInLevelUp(itemId);
}

void CSprinklerLevelUpController::parseLevelupConfig(const char* json, int length)
{
    Zentik::CJSONReader reader;
    if (json && length > 0 && reader.parse(json, static_cast<size_t>(length)))
        m_pLevelupContext->parseLevelupConfig(reader.getRootDataObject());
}

void CSprinklerLevelUpController::parseLevelupData(const char* json, int length)
{
    Zentik::CJSONReader reader;
    if (json && length > 0 && reader.parse(json, static_cast<size_t>(length)))
        m_pLevelupContext->parseLevelupData(reader.getRootDataObject());
}

int CSprinklerLevelUpController::getSprinklerLevelEffect(int level) const
{
    return ask("getSprinklerLevelEffect", {level, m_farm}, usualEffect);
}

int CSprinklerLevelUpController::getSprinklerLevel() const
{
    return ask("getSprinklerLevel", {m_farm}, 1);
}

int CSprinklerLevelUpController::getCurrSprinklerEffect() const
{
    return m_bUseEffectCache ? m_currSprinklerEffect : ask("getCurrSprinklerEffect", {m_farm}, usualEffect);
}

// The upgrade panel

void CSprinklerLevelUpController::tryLevelUp()
{
    CLevelupDummyAreaBase* const sprinklers = getDummyAreaBase();
    if (!m_pLevelupContext->canLevelup() || !sprinklers)
        return;
    GameScene::sharedInstance()->showIncompleteUI(engine::autoreleased(new IncompleteLevelUpUI(sprinklers, false)),
                                                  "IncompleteLevelUpUI");
}

std::string CSprinklerLevelUpController::getIconName() const
{
    return "panelui_sprinkler.png";
}

std::string CSprinklerLevelUpController::getName(bool raw) const
{
    constexpr const char* key = "water_well_sprinkler";
    return raw ? key : Zentik::localized(key);
}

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

void CSprinklerLevelUpController::onLevelup()
{
    CLuaHelper::executeGlobalFunction(script, "onSprinklerLevelUp", {m_pLevelupContext->getCurrentLevel(), m_farm});
}

// Payments

void CSprinklerLevelUpController::sendUpgrade(int itemId, int count, const char* type)
{
    engine::Dictionary* const parameters =
        actionParameters({{"itemnum", std::to_string(count)}, {"type", type}, {"scene", std::to_string(m_farm)}});
    if (std::string_view(type) != "spend_all")
        parameters->setObject(engine::String::create(std::to_string(itemId)), "itemid");
    QMGameStateController::instance()->saveAction(
        nullptr, "genericAction", m_farm == SceneTypeDefault ? "upgradeSprinkler" : "upgradeSecondFarmSprinkler",
        parameters, 0, 1, true);
}

void CSprinklerLevelUpController::deliver(int itemId, int count, const char* type)
{
    if (m_pLevelupContext->checkWillLevelup())
        m_pLevelupContext->levelup();
    sendUpgrade(itemId, count, type);
}

bool CSprinklerLevelUpController::useGiftForLevelup(int itemId, int count)
{
    deliver(itemId, count, "use_gift");
    getApp()->getEventCenter()->sigGameEvent(QMEvent("use_gift", std::to_string(itemId)));
    tellPanel(itemId, count);
    return true;
}

bool CSprinklerLevelUpController::useBarnItemForLevelup(int itemId, int count)
{
    deliver(itemId, count, "use_barn");
    tellPanel(itemId, count);
    return true;
}

bool CSprinklerLevelUpController::useLabStoreItemForLevelup(int itemId, int count)
{
    deliver(itemId, count, "use_sterilebox");
    tellPanel(itemId, count);
    return true;
}

bool CSprinklerLevelUpController::buyItemForLevelup(int itemId, int count)
{
    deliver(itemId, count, "spend_rc");
    return true;
}

bool CSprinklerLevelUpController::buyItemForLevelup(int itemId, int count, bool levelUp)
{
    if (levelUp)
        m_pLevelupContext->levelup();
    sendUpgrade(itemId, count, "spend_rc");
    return true;
}

bool CSprinklerLevelUpController::levelupBySpendRC(int count)
{
    if (!m_pLevelupContext->canLevelup())
        return false;
    m_pLevelupContext->levelup();
    sendUpgrade(0, count, "spend_all");
    return true;
}

bool CSprinklerLevelUpController::skipEventByRc(const char* item, int count)
{
    if (!item)
        return false;
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", "upgradeSprinkler",
                                                  actionParameters({{"type", "spend_rc"},
                                                                    {"itemid", item},
                                                                    {"itemnum", std::to_string(count)},
                                                                    {"scene", std::to_string(m_farm)}}),
                                                  0, 1, true);
    if (m_pLevelupContext->checkWillLevelup())
        m_pLevelupContext->levelup();
    return true;
}

using Sprinklers = CSprinklerLevelUpController;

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
