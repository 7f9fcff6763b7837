/*
 * Holds the part of the editor layer that deals with its life, touches, capture, saving and
 * sharing; the editing methods of the same class are in CScreenShotEditorLayerEditing.cpp. Both
 * factories return null, and the methods with a bool result return false. No step here calls
 * another, so the order in which capture, save and share run is up to whoever calls them.
 */
#include "Game/ScreenShot/CScreenShotEditorLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CScreenShotEditorLayer* CScreenShotEditorLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null is a result to expect here as well, so a caller tests it before calling anything on the
// layer.
CScreenShotEditorLayer* CScreenShotEditorLayer::createAndShow()
{
    NOT_BUILT_YET;
    return nullptr;
}

CScreenShotEditorLayer::CScreenShotEditorLayer()
{
    NOT_BUILT_YET;
}

// Defined out of line, so the members and bases are destroyed by code generated in this file.
CScreenShotEditorLayer::~CScreenShotEditorLayer() = default;

bool CScreenShotEditorLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotEditorLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::onExit()
{
    NOT_BUILT_YET;
}

// The answer doesn't depend on where the touch lies.
bool CScreenShotEditorLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotEditorLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::close()
{
    NOT_BUILT_YET;
}

// False for each press, whatever the layer is showing.
bool CScreenShotEditorLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotEditorLayer::showHUDLayer(bool)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::showSimpleHUD(bool)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::setShareImageMessage(const char*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::removeCaptureScreen()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::captureScreen()
{
    NOT_BUILT_YET;
}

// Const, so it can be asked through a const pointer; it answers false before and after
// quickCapture alike.
bool CScreenShotEditorLayer::isQuickCapturing() const
{
    NOT_BUILT_YET;
    return false;
}

// The array is a plain pointer that isn't followed here, so null does no harm.
void CScreenShotEditorLayer::quickCapture(engine::Array*, bool)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::saveImage()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::onSaveImage(bool)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::shareImage()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::actualShareImage(const char*)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::onSharedImage(bool)
{
    NOT_BUILT_YET;
}

// Returns a bool, unlike initCapturePanelMenu, so a caller can stop when the panel isn't there.
bool CScreenShotEditorLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotEditorLayer::initCapturePanelMenu()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::captureVisit()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::createWhiteFlashAndSchedule()
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::deleteFlashAndCreateSharePanel(engine::Object*)
{
    NOT_BUILT_YET;
}

// The float is unnamed because its value plays no part.
void CScreenShotEditorLayer::scheduleSaveImageSuccess(float)
{
    NOT_BUILT_YET;
}

void CScreenShotEditorLayer::scheduleSaveImageFail(float)
{
    NOT_BUILT_YET;
}
