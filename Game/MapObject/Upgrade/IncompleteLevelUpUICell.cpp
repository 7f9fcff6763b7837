/*
 * Holds most method bodies of the upgrade panel's cell; the touch handlers and showTapTipsLayer()
 * sit in IncompleteLevelUpUICellTips.cpp. Apart from the defaulted destructor, each body is the
 * NOT_BUILT_YET marker, followed by false or 0 where a result is due. The inline isCompleted() in
 * the header depends on two of these methods, getRequiredCountInt() and getObtainedCountInt().
 */
#include "Game/MapObject/Upgrade/IncompleteLevelUpUICell.h"

#include "Engine/Platform/NotBuiltYet.h"

// None of the arguments is stored here, so after construction the members still have the defaults
// from the header: the price type is kPropertyInvaild and the purchase is unconfirmed.
IncompleteLevelUpUICell::IncompleteLevelUpUICell(const UpgradeCond&, AreaBase*, IncompleteLevelUpUI*)
{
    NOT_BUILT_YET;
}

IncompleteLevelUpUICell::IncompleteLevelUpUICell()
{
    NOT_BUILT_YET;
}

// The object, the panel, the sprite and the icon are Weak members, so the cell ends without
// destroying them.
IncompleteLevelUpUICell::~IncompleteLevelUpUICell() = default;

void IncompleteLevelUpUICell::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

bool IncompleteLevelUpUICell::canSkipByRc()
{
    NOT_BUILT_YET;
    return false;
}

int IncompleteLevelUpUICell::getRequiredCountInt()
{
    NOT_BUILT_YET;
    // With the 0 from getObtainedCountInt() this makes isCompleted() compare 0 >= 0, which is
    // true. Changing only one of the two getters changes that answer: 3 required against 0
    // obtained gives false.
    return 0;
}

int IncompleteLevelUpUICell::getObtainedCountInt()
{
    NOT_BUILT_YET;
    return 0;
}

// The count is not kept, so getObtainedCountInt() gives the same value before and after this call.
void IncompleteLevelUpUICell::setObtainedCount(int)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::useMaterialsFromGiftBox(int, engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::useMaterialsFromBarn(int, engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::useMaterialsFromLabStore(int, engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::craftMaterials(int, engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::buyMaterials(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::askMaterialsFromNeighbor(int, engine::Object*)
{
    NOT_BUILT_YET;
}

// Both parameters are ints, the item id first and the count second. Swapped arguments would
// compile without a word.
void IncompleteLevelUpUICell::sendBuyMaterialsRequest(int, int)
{
    NOT_BUILT_YET;
}

int IncompleteLevelUpUICell::getTotalSkipRcCount()
{
    NOT_BUILT_YET;
    // A constant 0, independent of m_condition and of the two counts.
    return 0;
}

void IncompleteLevelUpUICell::playDeductPropertyAnimation(int, engine::Node*, bool, bool)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::hideMenu()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::updateCountLabel()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::updateLabelsAndButtons(int)
{
    NOT_BUILT_YET;
}

// The item id is a string here, while the material methods above take it as an int. The four ints
// after it are the count, x, y and the building item id, in that order.
void IncompleteLevelUpUICell::onUseGiftToGear(const std::string&, int, int, int, int)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::onEnter()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::onExit()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::createCellAppropriateButtons(int, engine::Node*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::addProgressBar()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::confirmToBuy(int)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::skipConsumingCoins()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::buy(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::invite(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::craft(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::onUseFromGiftbox(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::onUseFromBarn(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::onUseFromLabStore(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::collectMachineTrade(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::tradeForCoins(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::trySkipConsumingCoins(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::gotoToBarn(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::useConis(engine::Object*)
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::addIcon()
{
    NOT_BUILT_YET;
}

void IncompleteLevelUpUICell::addItemLabel()
{
    NOT_BUILT_YET;
}
