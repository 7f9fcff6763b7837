/*
 * Defines the support layer and its web view members. Apart from the defaulted destructor each
 * runs NOT_BUILT_YET, and those with a result return null, false or an empty string.
 */
#include "Game/Setting/CSettingSupportLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// The flag has no effect on the result, which is null either way.
CSettingSupportLayer* CSettingSupportLayer::create(bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

CSettingSupportLayer::~CSettingSupportLayer() = default;

bool CSettingSupportLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

std::string CSettingSupportLayer::getTitle()
{
    NOT_BUILT_YET;
    return {};
}

void CSettingSupportLayer::closeWebView()
{
    NOT_BUILT_YET;
}

void CSettingSupportLayer::close()
{
    NOT_BUILT_YET;
}

bool CSettingSupportLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CSettingSupportLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CSettingSupportLayer::showWebView(float)
{
    NOT_BUILT_YET;
}
