/*
 * Defines one material cell of the construction panel, from its counts to the handlers of its
 * buttons. The required and obtained counts feed isCompleted in the header, which is the one place
 * where they are compared. Each body goes through NOT_BUILT_YET and then returns 0 or false where
 * a result is due.
 */
#include "Game/MapObject/Construction/IncompleteBuildingCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// The body sets no member, so m_priceType starts with the value given in the class.
IncompleteBuildingCell::IncompleteBuildingCell(const UpgradeCond&, AreaBase*, IncompleteBuilding*)
{
    NOT_BUILT_YET;
}

IncompleteBuildingCell::~IncompleteBuildingCell() = default;

int IncompleteBuildingCell::getRequiredCountInt()
{
    NOT_BUILT_YET;
    // This must count in the same unit as getObtainedCountInt, because isCompleted compares them
    // directly. A requirement of 0 is met from the start, since 0 >= 0.
    return 0;
}

int IncompleteBuildingCell::getObtainedCountInt()
{
    NOT_BUILT_YET;
    return 0;
}

void IncompleteBuildingCell::setObtainedCountInt(int)
{
    // The count has no name here, so getObtainedCountInt gives the same result before and after
    // the call.
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

bool IncompleteBuildingCell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void IncompleteBuildingCell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool IncompleteBuildingCell::canSkipByRc()
{
    NOT_BUILT_YET;
    return false;
}

int IncompleteBuildingCell::getTotalSkipRcCount()
{
    NOT_BUILT_YET;
    // Goes together with canSkipByRc: when that says false, this 0 is not a price to offer.
    return 0;
}

// The last four arguments are all ints, so the compiler won't notice a mix-up. Their order is
// count, x, y and the building's item id.
void IncompleteBuildingCell::onUseGiftToGear(const std::string&, int, int, int, int)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::onEnter()
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::onExit()
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::addIconImage()
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::createCellAppropriateButtons(int, engine::Node*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::addInfoIcon()
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::updateLabelsAndButtons(int)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::confirmToBuy(StoreData*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::showTapTipsLayer(const engine::Point&, int)
{
    NOT_BUILT_YET;
}

// The text is a plain C string, so the caller has to keep it alive for at least the length of the
// call.
void IncompleteBuildingCell::showAnimatedLabel(const char*, engine::Node*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::buy(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::onUseFormGiftbox(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::onUseFromBarn(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::invite(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::craft(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::sendFreeGift(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::sendSpecialGift(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::sendCustomGift(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteBuildingCell::onInfoClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
