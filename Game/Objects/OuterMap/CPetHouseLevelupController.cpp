#include "Game/Objects/OuterMap/CPetHouseLevelupController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Objects/OuterMap/CPetSystemLevelupContext.h"
#include "Game/Objects/OuterMap/FeatureLevelupSteps.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"
#include "Library/Util/Lasting.h"

namespace
{
constexpr FeatureLevelupSteps::Action action{"petHouseUpgrade", "itemid", "itemnum"};
constexpr const char* script = "pet_system/controller.lua";
}

CPetHouseLevelupController* CPetHouseLevelupController::sharedInstance()
{
    static Zentik::Lasting<CPetHouseLevelupController> one;
    return one.get();
}

CPetHouseLevelupController::CPetHouseLevelupController()
    : m_context(engine::Ref<CPetSystemLevelupContext>::adopt(new CPetSystemLevelupContext))
{
    m_context->setFeatureLevelupCallback(this);
}

CPetHouseLevelupController::~CPetHouseLevelupController() = default;

// The level

void CPetHouseLevelupController::tryLevelUp()
{
    if (!m_context->canLevelup())
        return showFarmTip(Zentik::localized("pet_house_level_limit"));
    m_context->updateObtainedInfo();
    FeatureLevelupSteps::showPanel(m_context);
}

int CPetHouseLevelupController::getMaxLevel()
{
    return m_context->getMaxLevel();
}

AreaBase* CPetHouseLevelupController::getDummyAreaBase()
{
    return m_context->getDummyAreaBase();
}

void CPetHouseLevelupController::parseLevelUp(const char* jsonText, int length)
{
    m_context->clear();
    m_context->parseLevelupConfig(jsonText, length);
}

void CPetHouseLevelupController::parseLevelUpData(const char* text, int length)
{
    m_context->parseLevelupData(text, length);
}

void CPetHouseLevelupController::addLevelupData(const char* key, int value)
{
    m_context->addLevelupData(key, value);
}

void CPetHouseLevelupController::setCurrentLevel(int level)
{
    m_context->setCurrentLevel(level);
}

void CPetHouseLevelupController::onLevelup()
{
    CLuaHelper::executeGlobalFunction(script, "PetSystem_HouseLevelup", {m_context->getCurrentLevel()});
}

int CPetHouseLevelupController::itemConsumedInLevelUp(int itemId)
{
    return m_context->itemConsumedInLevelUp(itemId);
}

// What the player pays

bool CPetHouseLevelupController::useGiftForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::useGift(m_context, action, itemId, count);
}

bool CPetHouseLevelupController::useBarnItemForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::useBarnItem(m_context, action, itemId, count);
}

bool CPetHouseLevelupController::useLabStoreItemForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::useLabStoreItem(m_context, action, itemId, count);
}

bool CPetHouseLevelupController::buyItemForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::buyItem(m_context, action, itemId, count);
}

bool CPetHouseLevelupController::buyItemForLevelup(int itemId, int count, bool levelupNow)
{
    return FeatureLevelupSteps::buyItem(m_context, action, itemId, count, levelupNow);
}

bool CPetHouseLevelupController::levelupBySpendRC(int amount)
{
    return FeatureLevelupSteps::spendRC(m_context, action, amount);
}

// What the panel shows

std::string CPetHouseLevelupController::getIconName() const
{
    return "";
}

std::string CPetHouseLevelupController::getName(bool asKey) const
{
    constexpr const char* key = "pet_house";
    return asKey ? key : Zentik::localized(key);
}

std::string CPetHouseLevelupController::getLevelupTitle() const
{
    return getApp()->getLocalizationManager()->getStringWithInt("pet_house_level_up", m_context->getCurrentLevel());
}

std::string CPetHouseLevelupController::getLevelupSubtitle() const
{
    return "";
}

bool CPetHouseLevelupController::isFeatureUnlocked() const
{
    return true;
}

static const auto binding = engine::ScriptClass<CPetHouseLevelupController>("Game", "CPetHouseLevelupController")
                                .function("sharedInstance", &CPetHouseLevelupController::sharedInstance)
                                .method("tryLevelUp", &CPetHouseLevelupController::tryLevelUp)
                                .method("getLevelupContext", &CPetHouseLevelupController::getLevelupContext)
                                .method("parseLevelUp", &CPetHouseLevelupController::parseLevelUp)
                                .method("parseLevelUpData", &CPetHouseLevelupController::parseLevelUpData)
                                .method("addLevelupData", &CPetHouseLevelupController::addLevelupData)
                                .method("setCurrentLevel", &CPetHouseLevelupController::setCurrentLevel);
