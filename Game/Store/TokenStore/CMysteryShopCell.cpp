/*
 * Defines the token store's cell and the offer data it carries in m_data. The methods leave that
 * data and the confirmed and sold-out flags as they are, so a cell keeps the defaults from its
 * class definition: no config, no item and trade id -1. The inline getters read the same m_data,
 * and therefore report those defaults too. Steps of a purchase, such as buyItem, the alerts and
 * addItemData, don't call one another here. Results are null, false, 0 or an empty string.
 */
#include "Game/Store/TokenStore/CMysteryShopCell.h"

#include "Engine/Platform/NotBuiltYet.h"

int CMysteryShopData::getItemQuantity() const
{
    NOT_BUILT_YET;
    return 0;
}

int CMysteryShopData::getTokenCost() const
{
    NOT_BUILT_YET;
    return 0;
}

// False regardless of config and item, so even an offer with both pointers set doesn't count as
// valid.
bool CMysteryShopData::isValid() const
{
    NOT_BUILT_YET;
    return false;
}

// Leaves the fields untouched: config, item and tradeId read the same before and after the call.
void CMysteryShopData::clear()
{
    NOT_BUILT_YET;
}

// Null without constructing a cell, so a table that asks for one has to handle the missing cell.
CMysteryShopCell* CMysteryShopCell::create(CMysteryStoreConfig*, int, bool, MysteryShopLayer*, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The member initialisers in the class run before this body, so the pointers are null, tradeId is
// -1 and both flags are false by the time it starts.
CMysteryShopCell::CMysteryShopCell()
{
    NOT_BUILT_YET;
}

// Deletes neither m_data.config nor m_data.item. Both are raw pointers that the cell only refers
// to, so their owner has to keep them alive for as long as the cell uses them.
CMysteryShopCell::~CMysteryShopCell() = default;

bool CMysteryShopCell::init()
{
    NOT_BUILT_YET;
    return false;
}

// Has the parameters of setShopData plus the window, yet neither stores the window in m_window nor
// passes the rest on.
bool CMysteryShopCell::initWithShopdata(CMysteryStoreConfig*, int, bool, MysteryShopLayer*, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

// Returns false and leaves m_data as it was, so getTradeId still gives the earlier id afterwards.
bool CMysteryShopCell::setShopData(CMysteryStoreConfig*, int, bool, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void CMysteryShopCell::onEnter()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::onExit()
{
    NOT_BUILT_YET;
}

// Doesn't reset m_data or m_isConfirmed. A confirmation set through setConfirmToBuy stays in force
// until it is set to false.
void CMysteryShopCell::clearCell()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::updateUI()
{
    NOT_BUILT_YET;
}

engine::Sprite* CMysteryShopCell::getIconImg() const
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string CMysteryShopCell::getItemName()
{
    NOT_BUILT_YET;
    return {};
}

void CMysteryShopCell::startDownloadCall()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

// Overloaded with the path version above, so a bare nullptr is ambiguous and doesn't compile; cast
// it to the type that is meant.
void CMysteryShopCell::setIconImage(engine::Sprite*)
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::enableTouch(bool)
{
    NOT_BUILT_YET;
}

bool CMysteryShopCell::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void CMysteryShopCell::checkToTurn(engine::Touch*)
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::removeTapTip()
{
    NOT_BUILT_YET;
}

// Neither reads nor clears the confirmation, so getConfirmToBuy returns the same before and after
// the call.
void CMysteryShopCell::buyItem(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::addItemData(int)
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::playBuyingAnim()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::setHasTradedLabel()
{
    NOT_BUILT_YET;
}

bool CMysteryShopCell::isAvatarItem()
{
    NOT_BUILT_YET;
    return false;
}

bool CMysteryShopCell::isFlowerCell()
{
    NOT_BUILT_YET;
    return false;
}

// False on every call, which by the contract in the class means that the player can't pay. It is
// returned without a look at the cost.
bool CMysteryShopCell::buyFlowerItem()
{
    NOT_BUILT_YET;
    return false;
}

bool CMysteryShopCell::isFlowerNeedPutToGround()
{
    NOT_BUILT_YET;
    return false;
}

void CMysteryShopCell::startTurn(engine::Touch*)
{
    NOT_BUILT_YET;
}

bool CMysteryShopCell::buyFlower()
{
    NOT_BUILT_YET;
    return false;
}

// Null on each call and not taken from m_window, so test it before attaching an alert.
MysteryShopLayer* CMysteryShopCell::getParentLayerOfAlert()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CMysteryShopCell::showConfirmToBuyAlert()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::showIslandNotAvailable()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::showGoToGardenAlert()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::showEnoughAlert()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::showTokenNotEnoughAlert()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::initBG()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::setCountLimitLabel()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::initAvatarImg()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::initFlipIcon()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::setNameLabelTxt()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::initAlreadyHaveNumLabel()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::initCollectableDecorationSprite()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::initBuyBtn()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::setBuyBtn()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::setLockCell()
{
    NOT_BUILT_YET;
}

void CMysteryShopCell::setItemNumLabel()
{
    NOT_BUILT_YET;
}

// Assigns neither string, so text already in them stays; pass empty strings if leftovers would
// show. getItemName isn't consulted.
void CMysteryShopCell::getItemNameStr(std::string&, std::string&)
{
    NOT_BUILT_YET;
}

bool CMysteryShopCell::isOwnedCruiserComponent()
{
    NOT_BUILT_YET;
    return false;
}
