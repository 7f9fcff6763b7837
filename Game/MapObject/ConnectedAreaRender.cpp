/*
 * Gives access to one shared ConnectedAreaRender and defines its drawing and update functions,
 * which go through NOT_BUILT_YET.
 */
#include "Game/MapObject/ConnectedAreaRender.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

ConnectedAreaRender* ConnectedAreaRender::sharedInstance()
{
    // A local static is set up on the first call, and only once even if several threads arrive
    // together. It therefore doesn't depend on the order in which globals of other source files
    // are initialised.
    static Zentik::Lasting<ConnectedAreaRender> one;
    return one.get();
}

ConnectedAreaRender* ConnectedAreaRender::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

ConnectedAreaRender::ConnectedAreaRender()
{
    NOT_BUILT_YET;
}

ConnectedAreaRender::~ConnectedAreaRender() = default;

bool ConnectedAreaRender::init()
{
    NOT_BUILT_YET;
    return false;
}

void ConnectedAreaRender::draw()
{
    NOT_BUILT_YET;
}

void ConnectedAreaRender::setNeedUpdate(int)
{
    NOT_BUILT_YET;
}

void ConnectedAreaRender::releaseRenders()
{
    NOT_BUILT_YET;
}
