#include "Game/UI/Panel/QMLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
QMLayer::QMLayer(const std::string&, bool, const std::string&)
{
    NOT_BUILT_YET;
}

bool QMLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void QMLayer::onEnter()
{
    NOT_BUILT_YET;
}

void QMLayer::onExit()
{
    NOT_BUILT_YET;
}

bool QMLayer::initMask()
{
    NOT_BUILT_YET;
    return false;
}

bool QMLayer::initMask(int)
{
    NOT_BUILT_YET;
    return false;
}

bool QMLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool QMLayer::initMenu()
{
    NOT_BUILT_YET;
    return false;
}
}
