/*
 * create() and init() take the same six parameters in the same order, so a change to one signature
 * belongs in the other too. They return null and false.
 */
#include "Game/sendGiftLayers/CSendGiftTipsCell.h"

#include "Engine/Platform/NotBuiltYet.h"

CSendGiftTipsCell* CSendGiftTipsCell::create(CSendGiftTipsLayer*, int, const engine::Size&, const std::string&,
                                             const std::string&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CSendGiftTipsCell::init(CSendGiftTipsLayer*, int, const engine::Size&, const std::string&, const std::string&, int)
{
    NOT_BUILT_YET;
    return false;
}
