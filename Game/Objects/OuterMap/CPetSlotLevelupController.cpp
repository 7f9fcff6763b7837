/*
 * Puts pet slot upgrades into the common upgrade panel and leaves the results to the pet scripts.
 * tryLevelUp opens the panel through the shared context, while onLevelup and a purchase signal
 * each call a global function in the same script. The getters supply the panel's icon and texts.
 * Scripts reach the single instance, and feed it level data, through the binding at the end.
 */
#include "Game/Objects/OuterMap/CPetSlotLevelupController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Objects/OuterMap/CPetSystemLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Util/Lasting.h"

namespace
{
constexpr const char* script = "pet_system/controller.lua";
}

CPetSlotLevelupController* CPetSlotLevelupController::sharedInstance()
{
    static Zentik::Lasting<CPetSlotLevelupController> one;
    return one.get();
}

CPetSlotLevelupController::CPetSlotLevelupController() : PetLevelupController("petColumnUpgrade")
{
    // Purchases arrive by signal, so none is heard before the controller has been constructed, for
    // instance by the first sharedInstance call.
    getApp()->getEventCenter()->sigPurchasedDiySuccessfully.connect(this,
                                                                    &CPetSlotLevelupController::onProductPurchased);
}

void CPetSlotLevelupController::tryLevelUp()
{
    if (m_context->canLevelup())
        m_context->showPanel();
}

void CPetSlotLevelupController::onLevelup()
{
    // The script is given the level that the context holds at the moment of this call.
    CLuaHelper::executeGlobalFunction(script, "PetSystem_SlotLevelup", {m_context->getCurrentLevel()});
}

void CPetSlotLevelupController::onProductPurchased(int itemId, const std::string& productId)
{
    // An id of zero or below never reaches the script: 0 is dropped, 7 goes on together with its
    // product id.
    if (itemId > 0)
        CLuaHelper::executeGlobalFunction(script, "PetSystem_iap_equip_callback", {itemId, productId});
}

// What the panel shows

std::string CPetSlotLevelupController::getIconName() const
{
    // The caller gets just a picture name, so the sheet is requested before the name is handed
    // out.
    getApp()->getTextureManager()->loadTextureSheet("pet.plist");
    return "pet_icon_house.png";
}

std::string CPetSlotLevelupController::getName(bool asKey) const
{
    constexpr const char* key = "pet_panel_upgrade_title";
    // With asKey the caller gets the untranslated key, otherwise the text for it.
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

// Registration happens as a side effect of initializing this constant. The parse and level methods
// listed here are inherited, not declared in this class.
static const auto binding = engine::ScriptClass<CPetSlotLevelupController>("Game", "CPetSlotLevelupController")
                                .function("sharedInstance", &CPetSlotLevelupController::sharedInstance)
                                .method("tryLevelUp", &CPetSlotLevelupController::tryLevelUp)
                                .method("getLevelupContext", &CPetSlotLevelupController::getLevelupContext)
                                .method("parseLevelUp", &CPetSlotLevelupController::parseLevelUp)
                                .method("parseLevelUpData", &CPetSlotLevelupController::parseLevelUpData)
                                .method("addLevelupData", &CPetSlotLevelupController::addLevelupData)
                                .method("setCurrentLevel", &CPetSlotLevelupController::setCurrentLevel);
