#include "Game/UI/Tip/TapTipsUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

bool TapTipsUtil::isKitchenProduct(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

int TapTipsUtil::getCookbookPageNO(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::string TapTipsUtil::getTapTips(StoreData*)
{
    NOT_BUILT_YET;
    return {};
}

std::string TapTipsUtil::getTapTips(int)
{
    NOT_BUILT_YET;
    return {};
}

bool TapTipsUtil::addMessageTipsIcon(engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

bool TapTipsUtil::tryAddMessageTipsIcon(engine::Node*, int)
{
    NOT_BUILT_YET;
    return false;
}
