/*
 * Holds the page part of CLuckyPackageLayer, apart from the rest of the class. The bodies run the
 * NOT_BUILT_YET macro and change no state.
 */
#include "Game/GiftBoxLayers/LuckyPackage/CLuckyPackageLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

bool CLuckyPackageLayer::initPageView()
{
    NOT_BUILT_YET;
    return false;
}

void CLuckyPackageLayer::initNewPageCell()
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::initPageCell()
{
    NOT_BUILT_YET;
}

// Nothing is added to the vector and nothing is removed, so the caller sees its own earlier
// contents.
void CLuckyPackageLayer::getCurrentCells(int, std::vector<CLuckyPackageRewardViewCell*>&)
{
    NOT_BUILT_YET;
}

// The point is value-initialised and does not depend on the layer.
engine::Point CLuckyPackageLayer::getPosForItemIcon()
{
    NOT_BUILT_YET;
    return {};
}

void CLuckyPackageLayer::updatePageBtn()
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::onPreviousBtn(engine::Object*)
{
    NOT_BUILT_YET;
}

void CLuckyPackageLayer::onNextBtn(engine::Object*)
{
    NOT_BUILT_YET;
}
