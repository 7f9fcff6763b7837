/*
 * Provides the bodies of the layer that shows a picture ad, with null from create and false from
 * init and the back button. Neither a menu press nor autoClose removes the layer.
 */
#include "Game/Ads/CImageAdLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// The three strings share one type, so their order is not checked by the compiler.
CImageAdLayer* CImageAdLayer::create(const std::string&, const std::string&, const std::string&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CImageAdLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CImageAdLayer::onEnter()
{
    NOT_BUILT_YET;
}

bool CImageAdLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CImageAdLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CImageAdLayer::autoClose(float)
{
    NOT_BUILT_YET;
}
