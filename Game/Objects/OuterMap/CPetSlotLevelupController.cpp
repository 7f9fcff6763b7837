#include "Game/Objects/OuterMap/CPetSlotLevelupController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/OuterMap/CPetSystemLevelupContext.h"
#include "Game/Objects/OuterMap/FeatureLevelupSteps.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

namespace
{
constexpr FeatureLevelupSteps::Action action{"petColumnUpgrade", "itemid", "itemnum"};
constexpr const char* script = "pet_system/controller.lua";
}

CPetSlotLevelupController* CPetSlotLevelupController::sharedInstance()
{
    static Zentik::Lasting<CPetSlotLevelupController> one;
    return one.get();
}

CPetSlotLevelupController::CPetSlotLevelupController()
    : m_context(engine::Ref<CPetSystemLevelupContext>::adopt(new CPetSystemLevelupContext))
{
    m_context->setFeatureLevelupCallback(this);
    getApp()->getEventCenter()->sigPurchasedDiySuccessfully.connect(this,
                                                                    &CPetSlotLevelupController::onProductPurchased);
}

CPetSlotLevelupController::~CPetSlotLevelupController() = default;

// The level

void CPetSlotLevelupController::tryLevelUp()
{
    if (!m_context->canLevelup())
        return;
    m_context->updateObtainedInfo();
    FeatureLevelupSteps::showPanel(m_context);
}

int CPetSlotLevelupController::getMaxLevel()
{
    return m_context->getMaxLevel();
}

AreaBase* CPetSlotLevelupController::getDummyAreaBase()
{
    return m_context->getDummyAreaBase();
}

void CPetSlotLevelupController::parseLevelUp(const char* jsonText, int length)
{
    m_context->clear();
    m_context->parseLevelupConfig(jsonText, length);
}

void CPetSlotLevelupController::parseLevelUpData(const char* text, int length)
{
    m_context->parseLevelupData(text, length);
}

void CPetSlotLevelupController::addLevelupData(const char* key, int value)
{
    m_context->addLevelupData(key, value);
}

void CPetSlotLevelupController::setCurrentLevel(int level)
{
    m_context->setCurrentLevel(level);
}

void CPetSlotLevelupController::onLevelup()
{
    CLuaHelper::executeGlobalFunction(script, "PetSystem_SlotLevelup", {m_context->getCurrentLevel()});
}

int CPetSlotLevelupController::itemConsumedInLevelUp(int itemId)
{
    return m_context->itemConsumedInLevelUp(itemId);
}

// What the player pays

bool CPetSlotLevelupController::useGiftForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::useGift(m_context, action, itemId, count);
}

bool CPetSlotLevelupController::useBarnItemForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::useBarnItem(m_context, action, itemId, count);
}

bool CPetSlotLevelupController::useLabStoreItemForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::useLabStoreItem(m_context, action, itemId, count);
}

bool CPetSlotLevelupController::buyItemForLevelup(int itemId, int count)
{
    return FeatureLevelupSteps::buyItem(m_context, action, itemId, count);
}

bool CPetSlotLevelupController::buyItemForLevelup(int itemId, int count, bool levelupNow)
{
    return FeatureLevelupSteps::buyItem(m_context, action, itemId, count, levelupNow);
}

bool CPetSlotLevelupController::levelupBySpendRC(int amount)
{
    return FeatureLevelupSteps::spendRC(m_context, action, amount);
}

bool CPetSlotLevelupController::usCoinsForLevelup(int coins)
{
    FeatureLevelupSteps::save(action, "use_basic", "coins", coins);
    if (m_context->checkWillLevelup())
    {
        GameScene::sharedInstance()->closeIncompleteUI(FeatureLevelupSteps::panelName);
        m_context->levelup();
    }
    return true;
}

void CPetSlotLevelupController::onProductPurchased(int itemId, const std::string& productId)
{
    if (itemId > 0)
        CLuaHelper::executeGlobalFunction(script, "PetSystem_iap_equip_callback", {itemId, productId});
}

// What the panel shows

std::string CPetSlotLevelupController::getIconName() const
{
    getApp()->getTextureManager()->loadTextureSheet("pet.plist");
    return "pet_icon_house.png";
}

std::string CPetSlotLevelupController::getName(bool asKey) const
{
    constexpr const char* key = "pet_panel_upgrade_title";
    return asKey ? key : Zentik::localized(key);
}

std::string CPetSlotLevelupController::getLevelupTitle() const
{
    return Zentik::localized("pet_panel_upgrade_title");
}

std::string CPetSlotLevelupController::getLevelupSubtitle() const
{
    return m_context->getLevelupRewardDesc();
}

bool CPetSlotLevelupController::isFeatureUnlocked() const
{
    return true;
}

static const auto binding = engine::ScriptClass<CPetSlotLevelupController>("Game", "CPetSlotLevelupController")
                                .function("sharedInstance", &CPetSlotLevelupController::sharedInstance)
                                .method("tryLevelUp", &CPetSlotLevelupController::tryLevelUp)
                                .method("getLevelupContext", &CPetSlotLevelupController::getLevelupContext)
                                .method("parseLevelUp", &CPetSlotLevelupController::parseLevelUp)
                                .method("parseLevelUpData", &CPetSlotLevelupController::parseLevelUpData)
                                .method("addLevelupData", &CPetSlotLevelupController::addLevelupData)
                                .method("setCurrentLevel", &CPetSlotLevelupController::setCurrentLevel);
