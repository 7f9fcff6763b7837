/*
 * Renders the farm into an off-screen texture and hands the result over as an image or a file.
 * That path is the static captureScreen: it takes the pan and zoom layer from the game scene,
 * draws it once with the map areas switched to their capturing state, and then reports the capture
 * to tracking. It needs a game scene but no instance of this layer, so other code can use it
 * directly. The instance methods for touches, panels, saving and sharing return default values or
 * nothing.
 */
#include "Game/ScreenShot/CScreenShotLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Scene/Director.h"
#include "Game/Application/GameApplication.h"
#include "Game/FarmScene/GameScene.h"
#include "Game/Map/LayerPanZoom.h"
#include "Game/MapObject/AreaBase.h"
#include "Library/Tracking/CTrackingService.h"

CScreenShotLayer* CScreenShotLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CScreenShotLayer::CScreenShotLayer()
{
    NOT_BUILT_YET;
}

CScreenShotLayer::~CScreenShotLayer() = default;

bool CScreenShotLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// The scene and the director are used without a null test, so both must exist before the call.
engine::Image* CScreenShotLayer::captureScreen(const char* fileName, bool saveToFile, int width, int height)
{
    // The layer itself may be absent, and that case is handled below.
    LayerPanZoom* const camera = GameScene::sharedInstance()->getPanZoomLayer();
    const engine::Size window = engine::Director::instance()->getWindowSize();
    // Width and height fall back to the window one by one, and the proportions aren't adjusted. In
    // a window of 1024 by 768, a width of 0 with a height of 600 gives 1024 by 600. The casts drop
    // any fraction, so 1136.5 becomes 1136.
    engine::RenderTexture* const picture =
        camera ? engine::RenderTexture::create(width ? width : static_cast<int>(window.width),
                                               height ? height : static_cast<int>(window.height))
               : nullptr;
    // One test covers both a missing layer and a texture that couldn't be created. It stands
    // before begin and the capturing flag, so nothing has to be undone when leaving here.
    if (!picture)
        return nullptr;
    // What is drawn between begin and end goes into the texture instead of the screen. The two
    // must stay paired, so a new early return between them would leave the texture as the target.
    picture->begin();
    // A static switch, so it applies to all areas and not just to this picture. It is on only
    // around the visit; left on, it would also affect the normal frames that follow.
    AreaBase::capturingScreen(true);
    // Draws this layer and its children only, so anything that hangs elsewhere in the scene stays
    // out of the picture.
    camera->visit();
    AreaBase::capturingScreen(false);
    picture->end();
    // Fired before the choice between image and file, so both count once, while a call that ended
    // in the early null doesn't count.
    getApp()->getTrackingService()->fire("capture_screen", 1);
    // A file needs both a name and the flag. A name with the flag off, or the flag on with a null
    // name, still gives an image.
    if (!fileName || !saveToFile)
        return picture->newImage();
    // The null that follows is the normal end of the file path and looks the same as the early
    // null above, so a caller that asked for a file can't read success from it.
    picture->saveToFile(fileName);
    return nullptr;
}

// Static as well, and null is its only result, so the caller tests it before adding it to a
// parent.
engine::Node* CScreenShotLayer::getWhiteFlashScreen()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CScreenShotLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CScreenShotLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::close()
{
    NOT_BUILT_YET;
}

bool CScreenShotLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::updateFacebookBtnLabel(bool)
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::saveImage()
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::onSaveImage(bool)
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::shareImage()
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::actualShareImage(const char*)
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::onSharedImage(bool)
{
    NOT_BUILT_YET;
}

// Like initSharePicPanel it returns false, while the methods that set up the menus return nothing.
bool CScreenShotLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotLayer::initCapturePanelMenu()
{
    NOT_BUILT_YET;
}

bool CScreenShotLayer::initSharePicPanel()
{
    NOT_BUILT_YET;
    return false;
}

void CScreenShotLayer::addCapturePic()
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::initSharePanelMenu()
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::createWhiteFlashAndSchedule()
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::deleteFlashAndCreateSharePanel(engine::Object*)
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::scheduleSaveImageSuccess(float)
{
    NOT_BUILT_YET;
}

void CScreenShotLayer::scheduleSaveImageFail(float)
{
    NOT_BUILT_YET;
}
