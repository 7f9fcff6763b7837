/*
 * Defines the cell for one shop type, with its icon, promotion, lock, selection and tips. create
 * returns null without running the constructor or init, and the init steps each report false. The
 * add and remove methods come in pairs but share no state here, so calling one without the other,
 * or twice, makes no difference.
 */
#include "Game/Store/ShopTypeCell.h"

#include "Engine/Platform/NotBuiltYet.h"

ShopTypeCell* ShopTypeCell::create(const std::string&, bool, engine::Node*, engine::Node*)
{
    NOT_BUILT_YET;
    return nullptr;
}

ShopTypeCell::ShopTypeCell(const std::string&, bool, engine::Node*, engine::Node*)
{
    NOT_BUILT_YET;
}

ShopTypeCell::~ShopTypeCell() = default;

// Returns false without calling initIcon, initPromotion or initLock, so success in those parts has
// no bearing on this result.
bool ShopTypeCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void ShopTypeCell::onEnter()
{
    NOT_BUILT_YET;
}

void ShopTypeCell::onExit()
{
    NOT_BUILT_YET;
}

bool ShopTypeCell::initIcon()
{
    NOT_BUILT_YET;
    return false;
}

bool ShopTypeCell::initPromotion()
{
    NOT_BUILT_YET;
    return false;
}

bool ShopTypeCell::initLock()
{
    NOT_BUILT_YET;
    return false;
}

void ShopTypeCell::setIsSelected(bool)
{
    NOT_BUILT_YET;
}

void ShopTypeCell::addPromotionLabel()
{
    NOT_BUILT_YET;
}

void ShopTypeCell::removePromotionLabel()
{
    NOT_BUILT_YET;
}

void ShopTypeCell::addMentionSign()
{
    NOT_BUILT_YET;
}

void ShopTypeCell::removeMentionSign()
{
    NOT_BUILT_YET;
}

void ShopTypeCell::addUnlockItemsTip(int)
{
    NOT_BUILT_YET;
}

void ShopTypeCell::removeUnlockItemsTip()
{
    NOT_BUILT_YET;
}
