/*
 * Ties the HUD's resource counters to their sources. A CPropertyBar subclass gives its constructor
 * the property type, the icon's settings and a pointer to the event centre's signal for that
 * resource, and its readAmount fetches the present amount; a new counter needs just these. Signal
 * and getter must belong to the same resource, or the bar would be told of one and show another.
 * The OP counter derives from CInfoBar instead, and so connects, disconnects and reads its amount
 * by itself.
 */
#include "Game/HUD/InfoBar/ResourceBars.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Player.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/CFishCoinHelper.h"
#include "Game/Fishing/CFishingContext.h"
#include "Game/Fishing/CFishingController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"

CCoinsBar::CCoinsBar() : CPropertyBar(kPropertyCoins, {"icon_coins.png"}, &CQMEventCenter::sigGoldChanged) {}

int CCoinsBar::readAmount()
{
    return player().getGold();
}

CRcBar::CRcBar() : CPropertyBar(kPropertyRc, {"icon_rc.png"}, &CQMEventCenter::sigRCChanged) {}

// RC is what the player object calls money, while the coins come from getGold.
int CRcBar::readAmount()
{
    return player().getMoney();
}

CNorFertiBar::CNorFertiBar()
    : CPropertyBar(kPropertyNorFerti, {"panelui_sort_f.png", 0.7f}, &CQMEventCenter::sigNormalFertilizerChanged)
{
}

int CNorFertiBar::readAmount()
{
    return player().getNormalFertilizerCount();
}

CSupFertiBar::CSupFertiBar()
    : CPropertyBar(kPropertySupFerti, {"panelui_sort_sf.png", 0.7f}, &CQMEventCenter::sigSuperFertilizerChanged)
{
}

int CSupFertiBar::readAmount()
{
    return player().getSuperFertilizerCount();
}

CNorKettBar::CNorKettBar()
    : CPropertyBar(kPropertyNorKett, {"panelui_sort_k.png", 0.7f}, &CQMEventCenter::sigNormalKettleChanged)
{
}

int CNorKettBar::readAmount()
{
    return player().getNormalKettleCount();
}

CSupKettBar::CSupKettBar()
    : CPropertyBar(kPropertySupKett, {"panelui_sort_sk.png", 0.7f}, &CQMEventCenter::sigSuperKettleChanged)
{
}

int CSupKettBar::readAmount()
{
    return player().getSuperKettleCount();
}

CGasBar::CGasBar() : CPropertyBar(kPropertyGas, {"panelui_sort_gasoline.png"}, &CQMEventCenter::sigGasChanged) {}

int CGasBar::readAmount()
{
    return player().getGasCount();
}

CNorSawBar::CNorSawBar() : CPropertyBar(kPropertyNorSaw, {"panelui_sort_saw.png"}, &CQMEventCenter::sigNormalSawChanged)
{
}

int CNorSawBar::readAmount()
{
    return player().getNormalSawCount();
}

CSupSawBar::CSupSawBar()
    : CPropertyBar(kPropertySupSaw, {"panelui_sort_supersaw.png"}, &CQMEventCenter::sigSuperSawChanged)
{
}

// The base class goes first, and the button is then hidden on the default scene. Elsewhere it
// stays as the base class left it. The scene is looked at on each entry.
void CSupSawBar::onEnter()
{
    CPropertyBar::onEnter();
    if (currentScene() == SceneTypeDefault)
        hideAddBtn();
}

int CSupSawBar::readAmount()
{
    return player().getSuperSawCount();
}

// The braces fill the icon's settings in order, so the scale of 1 has to be written out to reach
// the false behind it.
CFishingChanceBar::CFishingChanceBar()
    : CPropertyBar(kPropertyFishingChance, {"panelui_sort_fish.png", 1, false},
                   &CQMEventCenter::sigFishingChanceChanged)
{
}

// The chances are kept in the fishing controller's context and not with the player, so both
// controller and context must exist when the bar reads.
int CFishingChanceBar::readAmount()
{
    return controllers()->getFishingController()->getContext()->getCurrFishingChance();
}

CFluidBar::CFluidBar() : CPropertyBar(kPropertyFluid, {"panelui_shuihu.png", 0.6f}, &CQMEventCenter::sigFluidChanged) {}

int CFluidBar::readAmount()
{
    return player().getFluidCount();
}

CEssenceBar::CEssenceBar()
    : CPropertyBar(kPropertyEssence, {"panelui_sort_essence.png", 1, false}, &CQMEventCenter::sigEssenceChanged)
{
}

int CEssenceBar::readAmount()
{
    return SkillManager::sharedInstance()->getEssencePoints();
}

CTradeCurrencyBar::CTradeCurrencyBar()
    : CPropertyBar(kPropertyTradeCurrency, {"icon_tc.png"}, &CQMEventCenter::sigTCChanged)
{
}

int CTradeCurrencyBar::readAmount()
{
    return player().getTradeCurrency();
}

CFishCoinBar::CFishCoinBar()
    : CPropertyBar(kPropertyFishCoin, {"fish_coin.png", 0.36f}, &CQMEventCenter::sigFishCoinChanged)
{
}

int CFishCoinBar::readAmount()
{
    return CFishCoinHelper::getFishCoin();
}

void COpBar::onEnter()
{
    CInfoBar::onEnter();
    getApp()->getEventCenter()->sigOPChanged.connect(this, &COpBar::infoChanged1);
    updateNum();
}

void COpBar::onExit()
{
    getApp()->getEventCenter()->sigOPChanged.disconnect(this);
    CInfoBar::onExit();
}

// Both arguments are ignored and the total is read again. If 5 of 30 OP are used, infoChanged gets
// 25; this needs the player's amount to be updated before the signal is sent.
void COpBar::infoChanged1(int, bool)
{
    infoChanged(player().getOP());
}

void COpBar::addIcon()
{
    showIcon("panelui_sort_op.png");
}

// Reads the same source as infoChanged1, so the first number and the later ones agree.
void COpBar::initVal()
{
    showVal = targetVal = player().getOP();
}
