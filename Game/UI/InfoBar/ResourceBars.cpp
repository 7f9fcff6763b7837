/*
 * Defines the bars of single resources as small variants of CPropertyBar. A constructor hands over
 * three things: the property, the look with its icon, and the signal that tells of a new amount.
 * CPropertyBar keeps the look and the signal, so a subclass has only its readAmount to add, which
 * gives 0 here. COpBar stands apart: it has hooks of its own and takes its changes through
 * infoChanged1.
 */
#include "Game/UI/InfoBar/ResourceBars.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/Event/CQMEventCenter.h"

// Property, icon and signal have to name the same resource; the compiler would accept the signal
// of another one with the same type, and the bar would then follow the wrong changes.
CCoinsBar::CCoinsBar() : CPropertyBar(kPropertyCoins, {"icon_coins.png"}, &CQMEventCenter::sigGoldChanged) {}

int CCoinsBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CRcBar::CRcBar() : CPropertyBar(kPropertyRc, {"icon_rc.png"}, &CQMEventCenter::sigRCChanged) {}

int CRcBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

// The two fertilizer bars and the two kettle bars give the same second value, 0.7, so a change to
// one usually belongs in all four. Bars that name only an icon leave this value to the Look type.
CNorFertiBar::CNorFertiBar()
    : CPropertyBar(kPropertyNorFerti, {"panelui_sort_f.png", 0.7f}, &CQMEventCenter::sigNormalFertilizerChanged)
{
}

int CNorFertiBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CSupFertiBar::CSupFertiBar()
    : CPropertyBar(kPropertySupFerti, {"panelui_sort_sf.png", 0.7f}, &CQMEventCenter::sigSuperFertilizerChanged)
{
}

int CSupFertiBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CNorKettBar::CNorKettBar()
    : CPropertyBar(kPropertyNorKett, {"panelui_sort_k.png", 0.7f}, &CQMEventCenter::sigNormalKettleChanged)
{
}

int CNorKettBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CSupKettBar::CSupKettBar()
    : CPropertyBar(kPropertySupKett, {"panelui_sort_sk.png", 0.7f}, &CQMEventCenter::sigSuperKettleChanged)
{
}

int CSupKettBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CGasBar::CGasBar() : CPropertyBar(kPropertyGas, {"panelui_sort_gasoline.png"}, &CQMEventCenter::sigGasChanged) {}

int CGasBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CNorSawBar::CNorSawBar() : CPropertyBar(kPropertyNorSaw, {"panelui_sort_saw.png"}, &CQMEventCenter::sigNormalSawChanged)
{
}

int CNorSawBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CSupSawBar::CSupSawBar()
    : CPropertyBar(kPropertySupSaw, {"panelui_sort_supersaw.png"}, &CQMEventCenter::sigSuperSawChanged)
{
}

// Of the bars here that are built on an explicit CPropertyBar constructor, only this one replaces
// onEnter as well.
void CSupSawBar::onEnter()
{
    NOT_BUILT_YET;
}

int CSupSawBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

// The 1 is written out only because the false behind it is the third value, and the braces fill
// the look in order.
CFishingChanceBar::CFishingChanceBar()
    : CPropertyBar(kPropertyFishingChance, {"panelui_sort_fish.png", 1, false},
                   &CQMEventCenter::sigFishingChanceChanged)
{
}

int CFishingChanceBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CFluidBar::CFluidBar() : CPropertyBar(kPropertyFluid, {"panelui_shuihu.png", 0.6f}, &CQMEventCenter::sigFluidChanged) {}

int CFluidBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CEssenceBar::CEssenceBar()
    : CPropertyBar(kPropertyEssence, {"panelui_sort_essence.png", 1, false}, &CQMEventCenter::sigEssenceChanged)
{
}

int CEssenceBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CTradeCurrencyBar::CTradeCurrencyBar()
    : CPropertyBar(kPropertyTradeCurrency, {"icon_tc.png"}, &CQMEventCenter::sigTCChanged)
{
}

int CTradeCurrencyBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

CFishCoinBar::CFishCoinBar()
    : CPropertyBar(kPropertyFishCoin, {"fish_coin.png", 0.36f}, &CQMEventCenter::sigFishCoinChanged)
{
}

int CFishCoinBar::readAmount()
{
    NOT_BUILT_YET;
    return 0;
}

void COpBar::onEnter()
{
    NOT_BUILT_YET;
}

void COpBar::onExit()
{
    NOT_BUILT_YET;
}

// The change arrives with a flag beside the number, under a name of its own, so this does not
// override infoChanged(int).
void COpBar::infoChanged1(int, bool)
{
    NOT_BUILT_YET;
}

void COpBar::addIcon()
{
    NOT_BUILT_YET;
}

void COpBar::initVal()
{
    NOT_BUILT_YET;
}
