/*
 * Runs the photographing of the farm from viewfinder to finished picture. While the viewfinder is
 * up, touches are passed on to the farm's camera layer so that the player can aim. The camera
 * button removes the viewfinder, has the subclass take m_image and plays a flash, whose last
 * action opens the subclass's panel for the picture or closes everything. From there the picture
 * is saved or shared, and each of these waits for its answer on a signal that it connects for one
 * use.
 */
#include "Game/Photos/PhotoLayer.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Base/Set.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/Texture.h"
#include "Engine/Render/TextureCache.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Photos/CScreenShotAddDescLayer.h"
#include "Game/Photos/CSharePanel.h"
#include "Game/Photos/CSharePanelDelegate.h"
#include "Game/Photos/FarmPicture.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
constexpr float edge = 20; ///< between the buttons and the border of the window
constexpr int tipOrder = 5;
constexpr int dialogOrder = 5;
// Higher than the tip and the dialog, so that the flash covers them too.
constexpr int flashOrder = 10;

Sprite* makeIfNamed(const char* frame)
{
    // Null leaves the button without a picture for that state.
    return frame ? makeSprite(frame) : nullptr;
}

// The farm's layer takes touches in sets, while this panel gets them one at a time.
engine::Set* setOf(engine::Touch* touch)
{
    engine::Set* const touches = engine::Set::create();
    touches->add(touch);
    return touches;
}

/// Corner marks around the middle of the area. The way is that from the middle to the top right one.
void addCorners(Node& area, const Point& way, float scale)
{
    const Size size = area.getContentSize();
    for (const int x : {-1, 1})
        for (const int y : {-1, 1})
        {
            // The scale's sign mirrors the mark into the other corners. In an area of 960 by 640
            // with a way of (400, 250), the bottom right mark lands at (880, 70) and is flipped
            // both ways.
            Sprite* const mark = makeSprite("setting_photo.png"); // drawn for the top left
            mark->setScaleX(x < 0 ? scale : -scale);
            mark->setScaleY(y > 0 ? scale : -scale);
            mark->setPosition(size.width / 2 + static_cast<float>(x) * way.x,
                              size.height / 2 + static_cast<float>(y) * way.y);
            area.addChild(mark);
        }
}
}

engine::MenuItemSprite* addPhotoButton(engine::Menu& menu, const engine::MenuHandler& handler, int tag,
                                       const char* frame, const char* pressedFrame, const char* disabledFrame)
{
    auto* const button = engine::MenuItemSprite::create(makeSprite(frame), makeIfNamed(pressedFrame),
                                                        makeIfNamed(disabledFrame), handler);
    // menuCallback reads this tag to tell the buttons apart.
    button->setTag(tag);
    menu.addChild(button);
    return button;
}

// Aiming

PhotoLayer::~PhotoLayer()
{
    // All pictures share this key, so the texture would otherwise stay in the cache after the
    // panel is gone.
    engine::TextureCache::instance()->remove(pictureKey);
    getApp()->getTextureManager()->unloadTextureSheet("setting");
}

bool PhotoLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    // Null without a farm, and held weakly, so each use checks it again.
    m_camera = GameScene::sharedInstance()->getPanZoomLayer();
    loadTextureSheet("setting.plist");
    // Must come before the menu, which is added to the layer made here.
    initPanel();
    initCapturePanelMenu();
    return true;
}

void PhotoLayer::initPanel()
{
    const Size window = getWindow();
    Node* const finder = engine::Layer::create();
    finder->setContentSize(window);
    finder->setIgnoreAnchor(false);
    finder->setAnchorPoint({0.5f, 0.5f});
    finder->setPosition(window.width / 2, window.height / 2);
    addChild(finder);
    m_captureLayer = finder;

    Sprite* const middle = makeSprite("setting_photo0.png");
    middle->setPosition(window.width / 2, window.height / 2);
    finder->addChild(middle);

    constexpr float gap = 10;
    const Size corner = makeSprite("setting_photo.png")->getContentSize();
    const Size mark = middle->getContentSize();
    // The outer marks end 10 short of the window's border: with a window 960 wide and a mark 60
    // wide, the right one sits at 480 + 440 = 920 and reaches 950. The inner ones, at half size,
    // surround the middle sprite.
    addCorners(*finder, {(window.width - corner.width) / 2 - gap, (window.height - corner.height) / 2 - gap}, 1);
    addCorners(*finder, {mark.width / 2 + gap, mark.height / 2 + gap / 2}, 0.5f);
}

void PhotoLayer::initCapturePanelMenu()
{
    const Size window = getWindow();
    engine::Menu* const menu = engine::Menu::create();
    // At the origin, so that the buttons can be placed in window coordinates.
    menu->setPosition(Point());
    m_captureLayer->addChild(menu);
    m_captureMenu = menu;

    const engine::MenuHandler handler(this, &PhotoLayer::menuCallback);
    engine::MenuItemSprite* const camera =
        addPhotoButton(*menu, handler, ButtonCamera, "setting_button_camrea.png", "setting_button_camrea.png");
    menuItemSelected(camera);
    const Size cameraSize = camera->getContentSize();
    // The position is that of the button's middle: in a window 960 wide, a button 100 wide sits at
    // 960 - 20 - 50 = 890.
    camera->setPosition(window.width - edge - cameraSize.width / 2, edge + cameraSize.height / 2);

    engine::MenuItemSprite* const close =
        addPhotoButton(*menu, handler, ButtonClose, "button_close2.png", "button_close2_bl.png");
    const Size closeSize = close->getContentSize();
    close->setPosition(window.width - edge - closeSize.width / 2, window.height - edge - closeSize.height / 2);
}

void PhotoLayer::removeCaptureScreen()
{
    // The menu is a child of this layer and goes with it.
    if (m_captureLayer)
        m_captureLayer->removeFromParent();
}

void PhotoLayer::onEnter()
{
    CBaseLayer::onEnter();
    startTouches(this, true);
    showHUDLayer(false);
    GameUtil::adjustPanZoomLayerMinScale();
}

void PhotoLayer::onExit()
{
    // Has to happen while leaving, since the ends of these touches won't reach this panel any more
    // once it stops listening.
    releaseFarm();
    showHUDLayer(true);
    GameUtil::recoverPanZoomLayerScale();
    stopTouches(this);
    CBaseLayer::onExit();
}

/// The farm forgets the fingers on it, whose end it won't hear of.
void PhotoLayer::releaseFarm()
{
    if (!m_camera)
        return;
    for (engine::Object* const touch : *m_camera->gettouches())
        m_camera->touchesCancelled(setOf(static_cast<engine::Touch*>(touch)), nullptr);
}

bool PhotoLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    if (m_isCapturing && m_camera)
        m_camera->touchesBegan(setOf(touch), event);
    // Claims the touch even when the farm doesn't get it, so that its later events come here as
    // well.
    return true;
}

void PhotoLayer::ccTouchMoved(engine::Touch*, engine::Event* event)
{
    // It follows the touches that it knows from their beginning.
    if (m_isCapturing && m_camera)
        m_camera->touchesMoved(nullptr, event);
}

void PhotoLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    if (m_isCapturing && m_camera)
        m_camera->touchesEnded(setOf(touch), event);
}

void PhotoLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event)
{
    if (m_isCapturing && m_camera)
        m_camera->touchesCancelled(setOf(touch), event);
}

void PhotoLayer::close()
{
    GameScene::sharedInstance()->closePanel(m_name);
}

bool PhotoLayer::respondToBackBtn()
{
    close();
    return true;
}

void PhotoLayer::menuCallback(engine::Object* sender)
{
    playClick();
    // A sender that is no node has no tag and is ignored.
    if (const auto* const button = dynamic_cast<Node*>(sender))
        press(button->getTag());
}

void PhotoLayer::press(int button)
{
    switch (button)
    {
    case ButtonCamera:
        return photographFarm();
    case ButtonClose:
        return close();
    case ButtonSave:
        return saveImage();
    case ButtonShare:
    {
        // The local reference holds the delegate until the panel has its own. The name goes along
        // so that a successful share can have the farm close this whole panel, not just the one
        // for sharing.
        const auto delegate =
            engine::Ref<CSharePanelDelegate>::adopt(new CSharePanelDelegate(m_image, m_shareMessage.c_str()));
        return CSharePanel::show(delegate, this, m_name);
    }
    default:
        return;
    }
}

// Taking the picture

void PhotoLayer::photographFarm()
{
    // The order matters: the viewfinder goes first, then the picture is taken, and the flash
    // starts last because its end expects m_image to be settled. A failed capture still flashes
    // and closes the panel afterwards.
    removeCaptureScreen();
    captureScreen();
    createWhiteFlashAndSchedule();
}

Node* PhotoLayer::getWhiteFlashScreen()
{
    // A single white pixel is enough, as the sprite stretches it over the window.
    constexpr uint8_t white[] = {255, 255, 255, 255};
    const auto texture = engine::Ref<engine::Texture>::adopt(new engine::Texture);
    texture->initWithPixels(white, engine::PixelFormat::RGBA8888, 1, 1, {1, 1});
    auto* const flash = engine::NineSliceSprite::create(texture);
    const Size window = getWindow();
    flash->setPreferredSize(window);
    flash->setAnchorPoint({0.5f, 0.5f});
    flash->setPosition(window.width / 2, window.height / 2);
    return flash;
}

void PhotoLayer::createWhiteFlashAndSchedule()
{
    using namespace engine;
    getApp()->getAudioService()->playEffect("photograph.mp3");
    Node* const flash = getWhiteFlashScreen();
    addChild(flash, flashOrder);
    // The callback comes after 0.2 + 0.1 + 0.3 = 0.6 seconds. It is handed the flash so that it
    // can remove it.
    flash->runAction(
        Sequence::create({Ease::create(FadeIn::create(0.2f), Curve::In, 3), FadeOut::create(0.1f), Delay::create(0.3f),
                          CallFunction::create({this, &PhotoLayer::deleteFlashAndCreateSharePanel}, flash)}));
}

void PhotoLayer::deleteFlashAndCreateSharePanel(engine::Object* flash)
{
    static_cast<Node*>(flash)->removeFromParent();
    // Fingers may still lie on the farm from aiming, and they must not go on moving it under the
    // next panel.
    releaseFarm();
    // Without a picture the subclass isn't even asked for its panel.
    if (!m_image || !initSharePicPanel())
        close();
}

Sprite* PhotoLayer::makePictureSprite()
{
    engine::TextureCache* const textures = engine::TextureCache::instance();
    // The key is the same for every picture, so the old texture has to go first, or the cache
    // could hand it out again.
    textures->remove(pictureKey);
    return Sprite::create(textures->add(m_image, pictureKey));
}

// Keeping it

void PhotoLayer::saveImage()
{
    // Connected before saving starts, so that an immediate answer isn't missed.
    getApp()->getEventCenter()->sigImageSaved.connect(this, &PhotoLayer::onSaveImage);
    QMUtils::saveImageToPhotoLibrary(m_image);
}

void PhotoLayer::onSaveImage(bool success)
{
    // Each save connects anew, so the connection lasts for one answer only.
    getApp()->getEventCenter()->sigImageSaved.disconnect(this);
    const auto report = success ? &PhotoLayer::scheduleSaveImageSuccess : &PhotoLayer::scheduleSaveImageFail;
    scheduleOnce({this, report}, 1);
}

void PhotoLayer::scheduleSaveImageSuccess(float)
{
    showTip("photograph_save_album_succeed");
}

void PhotoLayer::scheduleSaveImageFail(float)
{
    showTip("photograph_save_album_failed");
}

void PhotoLayer::showTip(const char* key)
{
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized(key), 0, 4))
        addChild(tip, tipOrder);
    // Called after a failure too, and even when no tip could be made.
    onSaved();
}

// Sharing it

void PhotoLayer::shareImage()
{
    CScreenShotAddDescLayer* const dialog = CScreenShotAddDescLayer::create();
    if (!dialog)
        return;
    const Size window = getWindow();
    dialog->setScreenShotLayer(this);
    dialog->setIgnoreAnchor(false);
    dialog->setAnchorPoint({0.5f, 0.5f});
    dialog->setPosition(window.width / 2, window.height / 2);
    addChild(dialog, dialogOrder);
}

void PhotoLayer::actualShareImage(const char* message)
{
    // A null message becomes an empty one, since a std::string can't be built from null.
    switch (sharePicture(message ? message : "", m_image))
    {
    case ShareImpossible:
        return warnOfFailedShare();
    case ShareDone:
        return close();
    default:
        // The outcome is still open here. onSharedImage then closes the panel or warns, just as
        // the two cases above do.
        getApp()->getEventCenter()->sigSharedImage.connect(this, &PhotoLayer::onSharedImage);
    }
}

void PhotoLayer::onSharedImage(bool success)
{
    getApp()->getEventCenter()->sigSharedImage.disconnect(this);
    if (success)
        close();
    else
        warnOfFailedShare();
}
