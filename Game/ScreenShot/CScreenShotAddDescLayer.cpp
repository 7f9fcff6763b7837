/*
 * Defines two layers built alike, one tied to CScreenShotLayer and the other to
 * CScreenShotEditorLayer. Both factories return null and both init methods false, so a caller
 * tests the pointer before going on to setScreenShotLayer.
 */
#include "Game/ScreenShot/CScreenShotAddDescLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CScreenShotAddDescLayer* CScreenShotAddDescLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CScreenShotAddDescLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// A separate step after create, which takes no layer.
void CScreenShotAddDescLayer::setScreenShotLayer(CScreenShotLayer*)
{
    NOT_BUILT_YET;
}

void CScreenShotAddDescLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

CScreenShotEditorAddDescLayer* CScreenShotEditorAddDescLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CScreenShotEditorAddDescLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// The parameter type differs from the method above, so the two layers can't be swapped by mistake.
void CScreenShotEditorAddDescLayer::setScreenShotLayer(CScreenShotEditorLayer*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorAddDescLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}
