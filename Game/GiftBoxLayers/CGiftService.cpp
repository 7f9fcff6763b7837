#include "Game/GiftBoxLayers/CGiftService.h"

#include "Library/Util/Lasting.h"

CGiftService* CGiftService::instance()
{
    static Zentik::Lasting<CGiftService> one;
    return one.get();
}
