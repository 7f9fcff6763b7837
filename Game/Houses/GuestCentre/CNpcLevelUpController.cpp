#include "Game/Houses/GuestCentre/CNpcLevelUpController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Houses/GuestCentre/CNpcLimitedLevelUpController.h"
#include "Game/Houses/GuestCentre/CNpcSystemLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <string_view>

namespace
{
constexpr const char* script = "npc_system/launcher.lua";
}

CNpcLevelUpController* CNpcLevelUpController::sharedInstance()
{
    // It lives as long as the process: scripts and panels hold it until the very end.
    static auto* const instance = new CNpcLevelUpController;
    return instance;
}

CNpcLevelUpController::CNpcLevelUpController()
    : m_context(engine::Ref<CNpcSystemLevelupContext>::adopt(new CNpcSystemLevelupContext))
{
    m_context->setInitLevel(0);
    m_context->setCurrentLevel(0);
    m_context->setFeatureLevelupCallback(this);
}

CNpcLevelUpController::~CNpcLevelUpController() = default;

// What the scripts say

void CNpcLevelUpController::setCurrentLevel(int level)
{
    m_context->setCurrentLevel(level);
}

void CNpcLevelUpController::updateRequiredInfo()
{
    if (m_context->canLevelup())
        m_context->updateRequiredInfo();
}

void CNpcLevelUpController::parseLevelUp(const char* text, int length)
{
    m_context->parseLevelupConfig(text, length);
}

void CNpcLevelUpController::parseLevelUpData(const char* text, int length)
{
    m_context->parseLevelupData(text, length);
}

void CNpcLevelUpController::addLevelupData(const char* itemId, int count)
{
    m_context->addLevelupData(itemId, count);
}

void CNpcLevelUpController::getUnlockLevelStar(int& level, int& star, bool limited)
{
    CLuaHelper::Values results;
    if (!CLuaHelper::executeGlobalFunction(script, "g_getNpcLevelStarIdx2Int",
                                           {limited, m_context->getCurrentLevel() + 1}, results, 2))
        return;
    level = static_cast<int>(CLuaHelper::getFloatValue(results[0]));
    star = static_cast<int>(CLuaHelper::getFloatValue(results[1]));
}

// The upgrade panel

CLevelupDummyAreaBase* CNpcLevelUpController::getDummyAreaBase()
{
    return m_context->getDummyAreaBase();
}

void CNpcLevelUpController::tryLevelUp()
{
    CLevelupDummyAreaBase* const centre = getDummyAreaBase();
    if (!m_context->canLevelup() || !centre)
        return;
    m_context->updateObtainedInfo(isLimited());
    GameScene::sharedInstance()->showIncompleteUI(engine::autoreleased(new IncompleteLevelUpUI(centre, false)),
                                                  "IncompleteLevelUpUI");
}

int CNpcLevelUpController::getMaxLevel() const
{
    return m_context->getMaxLevel();
}

int CNpcLevelUpController::itemConsumedInLevelUp(int itemId)
{
    return m_context->itemConsumedInLevelUp(itemId);
}

std::string CNpcLevelUpController::getIconName() const
{
    return "panelui_balloonpad.png";
}

std::string CNpcLevelUpController::getName(bool asKey) const
{
    constexpr const char* key = "guest_center";
    return asKey ? key : Zentik::localized(key);
}

std::string CNpcLevelUpController::getLevelupTitle() const
{
    return Zentik::localized("npc_level_upgrade_title");
}

// Payments

void CNpcLevelUpController::levelupIfReady()
{
    if (m_context->checkWillLevelup())
        m_context->levelup();
}

bool CNpcLevelUpController::useGiftForLevelup(int itemId, int count)
{
    levelupIfReady();
    sendUpgrade(itemId, count, "use_gift");
    getApp()->getEventCenter()->sigGameEvent(QMEvent("use_gift", std::to_string(itemId)));
    tellPanel(itemId, count);
    return true;
}

bool CNpcLevelUpController::useBarnItemForLevelup(int itemId, int count)
{
    levelupIfReady();
    sendUpgrade(itemId, count, "use_barn");
    tellPanel(itemId, count);
    return true;
}

bool CNpcLevelUpController::useLabStoreItemForLevelup(int itemId, int count)
{
    levelupIfReady();
    sendUpgrade(itemId, count, "use_sterilebox");
    tellPanel(itemId, count);
    return true;
}

bool CNpcLevelUpController::buyItemForLevelup(int itemId, int count)
{
    levelupIfReady();
    sendUpgrade(itemId, count, "spend_rc");
    return true;
}

bool CNpcLevelUpController::buyItemForLevelup(int itemId, int count, bool levelupNow)
{
    if (levelupNow)
        m_context->levelup();
    sendUpgrade(itemId, count, "spend_rc");
    return true;
}

bool CNpcLevelUpController::levelupBySpendRC(int amount)
{
    if (!m_context->canLevelup())
        return false;
    m_context->levelup();
    sendUpgrade(0, amount, "spend_all");
    return true;
}

bool CNpcLevelUpController::skipEventByRc(const char* event, int count)
{
    if (!event)
        return false;
    save(actionParameters({{"type", "spend_rc"}, {"itemid", event}, {"itemnum", std::to_string(count)}}));
    m_context->skip(event, count);
    levelupIfReady();
    return true;
}

void CNpcLevelUpController::sendUpgrade(int itemId, int count, const char* type)
{
    int level = 0;
    int star = 0;
    getUnlockLevelStar(level, star, isLimited());
    engine::Dictionary* const parameters = actionParameters({{"itemnum", std::to_string(count)},
                                                             {"type", type},
                                                             {"unlock_level", std::to_string(level)},
                                                             {"unlock_star", std::to_string(star)}});
    if (std::string_view(type) != "spend_all")
        parameters->setObject(engine::String::create(std::to_string(itemId)), "itemid");
    save(parameters);
}

void CNpcLevelUpController::save(engine::Dictionary* parameters)
{
    if (isLimited())
    {
        parameters->setObject(engine::String::create("1"), "btype");
        parameters->setObject(
            engine::String::create(std::to_string(CNpcLimitedLevelUpController::getCurrentTimeLimitedId())), "bid");
    }
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", "npcLevelUpgrade", parameters, 0, 1, true);
}

/// The script sets the new level.
void CNpcLevelUpController::onLevelup()
{
    CLuaHelper::executeGlobalFunction(script, "onNpcSystemLevelUp", {m_context->getCurrentLevel() + 1});
}

static const auto binding = engine::ScriptClass<CNpcLevelUpController>("Game", "CNpcLevelUpController")
                                .function("sharedInstance", &CNpcLevelUpController::sharedInstance)
                                .method("tryLevelUp", &CNpcLevelUpController::tryLevelUp)
                                .method("parseLevelUp", &CNpcLevelUpController::parseLevelUp)
                                .method("parseLevelUpData", &CNpcLevelUpController::parseLevelUpData)
                                .method("addLevelupData", &CNpcLevelUpController::addLevelupData)
                                .method("getLevelupContext", &CNpcLevelUpController::getLevelupContext)
                                .method("setCurrentLevel", &CNpcLevelUpController::setCurrentLevel)
                                .method("updateRequiredInfo", &CNpcLevelUpController::updateRequiredInfo);
