/*
 * Gives the store code free functions for payment ids, token icons, and icons and labels on nodes.
 * The lookups ignore their argument and return an empty string or a value-initialised PAYTYPE; the
 * node helpers change neither the node nor the pointer passed to them.
 */
#include "Game/Store/ShopHelpers.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string getPaymentIdByType(int)
{
    NOT_BUILT_YET;
    return {};
}

PAYTYPE getPayTypebyId(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

std::string getTokenIconFile(int)
{
    NOT_BUILT_YET;
    return {};
}

// The sprite pointer is taken by reference but not assigned, so the caller's pointer keeps its
// value; set it to null beforehand if it is tested afterwards. The same goes for the label pointer
// in initLabel.
void initIcon(engine::Node*, engine::Sprite*&, const std::string&, const engine::Point&, int)
{
    NOT_BUILT_YET;
}

void initLabel(engine::Node*, engine::Label*&, const CFontManager::fontConfig&, const engine::Point&,
               const std::string&, int)
{
    NOT_BUILT_YET;
}

void hideSubNodeIfExist(engine::Node*, int)
{
    NOT_BUILT_YET;
}
