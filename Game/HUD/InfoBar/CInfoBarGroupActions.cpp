/*
 * Decides what a tap on a counter does. With the list open, infoBarCallback brings the tapped
 * counter into the slot and closes the list; with the list closed, it opens the shop, layer or
 * hint for the counter in the slot. Token counters go through showTokenStore, which first asks
 * showMystokenLockHint and stops if the kind is still locked. Hints float up from the label of the
 * current counter, so they need both that label and the HUD layer.
 */
#include "Game/HUD/InfoBar/CInfoBarGroup.h"

#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Scripting/CFeature.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Guides/CGuideService.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/HUD/InfoBar/CInfoBar.h"
#include "Game/Objects/Building/FishingWharf.h"
#include "Game/Objects/OuterMap/CruisersUtil.h"
#include "Game/Offers/Promotion/PiggyBankController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Animation/QMAnimation.h"

// Taps are dropped while the list is folding, and so is a sender that is not a CInfoBar.
void CInfoBarGroup::infoBarCallback(engine::Object* object)
{
    const auto* const bar = dynamic_cast<CInfoBar*>(object);
    if (!bar || infoGroupFolding)
        return;
    // Tests the counter that is in the slot before the tap, so picking another one from the list
    // still goes by the old one.
    if (currentInfoType != kPropertyRc)
        getApp()->getAudioService()->playEffect("openSpecialPanel.mp3");
    if (!infoGroupFolded)
    {
        // A tap on the counter that already shows just closes the list.
        if (bar->getType() != currentInfoType)
            displayInfo(bar->getType());
        return unfoldInfoList();
    }
    // From here on something would open, so it takes the player's own farm and no fishing in
    // progress. The list above works without either.
    if (!GlobalData::instance()->isMyFarm() || hud::isFishing())
        return;

    GameScene* const farm = GameScene::sharedInstance();
    // Goes by the counter in the slot, not by the type of the tapped bar. A type without a case
    // does nothing.
    switch (currentInfoType)
    {
    case kPropertyRc:
        return showPremiumCurrencyShop();
    case kPropertyNorFerti:
    case kPropertySupFerti:
        return showSupplies("fertilizer");
    case kPropertyNorKett:
    case kPropertySupKett:
        return showSupplies("kettle");
    case kPropertyGreenToken:
        return showTokenStore("green");
    case kPropertyYellowToken:
        return showTokenStore("yellow");
    case kPropertyBlueToken:
        return showTokenStore("blue");
    case kPropertyPurpleToken:
        return showTokenStore("purple");
    case kPropertyRedToken:
        return showTokenStore("red");
    case kPropertyFestivalToken:
        return showTokenStore("festival");
    case kPropertyCruisersToken:
        return showTokenStore("cruisers");
    case kPropertyOp:
        return showSupplies("operations");
    case kPropertyPower:
        return showSupplies("power");
    case kPropertyGas:
        return showSupplies("gasoline");
    case kPropertyNorSaw:
        return showHint("tap_tips_nor_saw");
    case kPropertySupSaw:
        // Opens the supplies only away from the home farm; at home the tap has no effect.
        if (!isOnHomeFarm())
            showSupplies("saw");
        return;
    case kPropertyFishingChance:
        // The map can be null, and fishing starts only if its state is not plow.
        if (const GameMap* const map = farm->getGameMapLayer();
            isOnHomeFarm() && map && map->getState() != GameMapState_plow)
            FishingWharf::tryEnterFishing(0);
        return;
    case kPropertyLuckyWheelToken:
        if (isOnHomeFarm())
            farm->showFortuneWheelLayer();
        return;
    case kPropertyFluid:
        return showHint("rare_seed_tutorial_anima3");
    case kPropertyEssence:
        return isOnHomeFarm() ? SkillManager::sharedInstance()->openLabUI() : showHint("lab_panel_essence_tips");
    case kPropertyTradeCurrency:
        return farm->showTradeCurrencyLayer(false);
    case kPropertyCleanTicket:
        return farm->showNeighborLayer();
    default:
        return;
    }
}

void CInfoBarGroup::showPremiumCurrencyShop()
{
    GameScene* const farm = GameScene::sharedInstance();
    const bool isGuided = CGuideService::sharedInstance()->isInGuideMode();
    // The order matters: the promotion layer is tried only outside guide mode and with a valid
    // piggy bank. If it returns false, the purchase layer opens instead.
    if (isGuided || !PiggyBankController::isNewPiggybankValid() || !farm->showRCPromotionLayerLua())
        farm->showRCPurchaseLayerLua();
}

void CInfoBarGroup::showTokenStore(const char* kind)
{
    if (showMystokenLockHint(kind))
        return;
    // Both stay 0 unless the lookup writes them, and 0 is then what the shop layer gets.
    int classIndex = 0;
    int tab = 0;
    ShopConfigImp::sharedConfigImp()->getTypeIdxAndKindNum(kind, kind, classIndex, tab, ShopTypeToken);
    GameScene::sharedInstance()->showMysteryShopLayer(0, classIndex, tab, true, true, false, false);
}

// Cruisers have a check of their own. Red needs only its kind unlocked, while the others also need
// the mystery store itself open. With green unlocked but the store locked, for example, the hint
// shows and the result is true, so the caller must not open the store.
bool CInfoBarGroup::showMystokenLockHint(const std::string& kind)
{
    CMysteryStoreController* const store = controllers()->getMysteryStoreController();
    const bool isOpen = kind == "cruisers"
                            ? CruisersUtil::isCruiserUnlocked()
                            : store->isKindUnlocked(kind) && (kind == "red" || !store->isMysteryLocked());
    if (!isOpen)
        CGameMapHelper::showTopTipMessage(store->getLockText(kind).c_str());
    return !isOpen;
}

void CInfoBarGroup::showHint(const char* textKey)
{
    const CInfoBar* const bar = getCurrentInfoBar();
    const engine::Label* const label = bar ? bar->getLabel() : nullptr;
    if (!hud || !label)
        return;
    // The text goes to the HUD layer, so the label's anchor point is taken to world space and from
    // there into that layer's own coordinates.
    const engine::Point place = hud->convertToNodeSpace(label->convertToWorldSpace(label->getAnchorPointInPoints()));
    QMAnimation::showAnimatedLabel(Zentik::localized(textKey), place, {255, 255, 255}, hud);
}
