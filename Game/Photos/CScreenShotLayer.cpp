/*
 * Photographs the farm, either for a caller or a file, or for a panel that shows the picture with
 * buttons to close, share and save it. The static captureScreen does the work, and the override
 * without arguments keeps its result in m_image. initSharePicPanel builds the panel, and the
 * scaled size of its paper is the measure for placing the boy, the picture and the buttons.
 */
#include "Game/Photos/CScreenShotLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Photos/FarmPicture.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Size;
using engine::Sprite;

namespace
{
engine::Label* addButtonText(engine::MenuItemSprite* button, const char* key)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    return menuItemAddFontAndSelected(key, font.fontFile, font.size, button, true, true);
}
}

engine::Image* CScreenShotLayer::captureScreen(const char* fileName, bool saveToFile, int width, int height)
{
    // Needs a living GameScene. Without its pan and zoom layer there is nothing to photograph, and
    // the result is null.
    if (!GameScene::sharedInstance()->getPanZoomLayer())
        return nullptr;
    engine::RenderTexture* const picture = photograph(drawFarm, width, height);
    if (!picture)
        return nullptr;
    // Only a name together with saveToFile leads to a file; a name alone still gives the image. As
    // null also comes back after writing, it does not tell success from failure.
    if (!fileName || !saveToFile)
        return picture->newImage();
    picture->saveToFile(fileName);
    return nullptr;
}

// The panel

CScreenShotLayer* CScreenShotLayer::create()
{
    return engine::make<CScreenShotLayer>();
}

CScreenShotLayer::CScreenShotLayer() : PhotoLayer("CScreenShotLayer") {}

CScreenShotLayer::~CScreenShotLayer()
{
    // Pairs with the loading of "boy.plist" in initSharePicPanel; here the sheet goes by its name
    // without the extension.
    getApp()->getTextureManager()->unloadTextureSheet("boy");
}

void CScreenShotLayer::onEnter()
{
    PhotoLayer::onEnter();
    // Connected only between onEnter and onExit, so a login cannot reach a layer that has left the
    // scene.
    getApp()->getEventCenter()->sigUserAuth.connect(this, &CScreenShotLayer::updateFacebookBtnLabel);
}

void CScreenShotLayer::onExit()
{
    getApp()->getEventCenter()->sigUserAuth.disconnect(this);
    PhotoLayer::onExit();
}

void CScreenShotLayer::showHUDLayer(bool show)
{
    if (engine::Node* const hud = GameScene::sharedInstance()->getHUDLayer())
        hud->setVisible(show);
}

void CScreenShotLayer::captureScreen()
{
    // No file name asks for the image itself, and the zeros for the window's size. m_image becomes
    // null when the capture fails.
    m_image = engine::Ref<engine::Image>::adopt(captureScreen(nullptr, false, 0, 0));
}

bool CScreenShotLayer::initSharePicPanel()
{
    constexpr float panelScale = 2.7f;
    m_isCapturing = false;
    loadTextureSheet("boy.plist");
    addChild(MaskLayer::create(), -1);
    const Size window = getWindow();
    Size size;
    // Two sheets of the same paper, the lower one tilted so that its corners look out behind the
    // straight one. Both turns give the same size, which is scaled here because the other parts
    // are placed in the window and not in the paper.
    for (const float rotation : {-5.0f, 0.0f})
    {
        Sprite* const paper = getApp()->getTextureManager()->spriteWithFrameNameSafe("setting_panel3.png");
        paper->setScale(panelScale);
        paper->setRotation(rotation);
        paper->setPosition(window.width / 2, window.height / 2);
        addChild(paper);
        size = {panelScale * paper->getContentSize().width, panelScale * paper->getContentSize().height};
    }
    if (engine::Node* const boy = FX::createBoyAnimationV2(false))
    {
        boy->setPosition(window.width / 2 - 0.45f * size.width,
                         window.height / 2 - 0.51f * size.height + 0.4f * boy->getContentSize().height);
        addChild(boy, 1);
    }
    addCapturePic(size);
    initSharePanelMenu(size);
    return true;
}

void CScreenShotLayer::addCapturePic(const Size& panel)
{
    Sprite* const picture = makePictureSprite();
    const Size size = picture->getContentSize();
    const Size window = getWindow();
    // The smaller factor makes the picture fit both ways. For a panel of 400 by 300 and a picture
    // of 480 by 320 the factors are 0.75 and about 0.70, so the height decides and the picture
    // shows about 337 by 225.
    picture->setScale(std::min(0.9f * panel.width / size.width, 0.75f * panel.height / size.height));
    // Slightly above the middle, which leaves room for the buttons below.
    picture->setPosition(0.5f * window.width, 0.55f * window.height);
    addChild(picture);
}

void CScreenShotLayer::initSharePanelMenu(const Size& panel)
{
    const Size window = getWindow();
    engine::Menu* const menu = engine::Menu::create();
    menu->setPosition(engine::Point());
    addChild(menu, 1);
    const engine::MenuHandler handler(this, &PhotoLayer::menuCallback);
    // Placed from the middle of the window: with a window 480 wide and a panel 400 wide, x is (388
    // + 480) / 2 = 434, just inside the panel's right edge at 440.
    addPhotoButton(*menu, handler, ButtonClose, "button_close2.png", "button_close2_bl.png")
        ->setPosition((0.97f * panel.width + window.width) / 2, (0.88f * panel.height + window.height) / 2);

    const float buttonY = window.height / 2 - 0.4f * panel.height;
    engine::MenuItemSprite* const share =
        addPhotoButton(*menu, handler, ButtonShare, "button_green1.png", "button_green1.png");
    share->setPosition(window.width / 2 + 0.2f * panel.width, buttonY);
    m_shareLabel = addButtonText(share, "Share");

    // Only this button gets a grey picture, as saveImage disables it for a while.
    m_saveButton =
        addPhotoButton(*menu, handler, ButtonSave, "button_green1.png", "button_green1.png", "button_gray1.png");
    m_saveButton->setPosition(window.width / 2 - 0.2f * panel.width, buttonY);
    addButtonText(m_saveButton, "photograph_save_album");
}

void CScreenShotLayer::updateFacebookBtnLabel(bool loggedIn)
{
    // The signal is connected from onEnter on, and the label may not have been made by then.
    if (m_shareLabel)
        m_shareLabel->setString(Zentik::localized(loggedIn ? "Share" : "Connect"));
}

void CScreenShotLayer::saveImage()
{
    // Disabled before the saving starts, so that a second tap cannot start another one. onSaved
    // enables it again.
    if (m_saveButton)
        m_saveButton->setEnabled(false);
    PhotoLayer::saveImage();
}

void CScreenShotLayer::onSaved()
{
    if (m_saveButton)
        m_saveButton->setEnabled(true);
}

// Registers the class for scripts while the program's static objects are set up. The overload has
// to be spelled out, because captureScreen also exists without arguments.
static const auto binding =
    engine::ScriptClass<CScreenShotLayer, CBaseLayer>("Game", "CScreenShotLayer")
        .function("captureScreen", engine::overload<const char*, bool, int, int>(&CScreenShotLayer::captureScreen))
        .function("getWhiteFlashScreen", &CScreenShotLayer::getWhiteFlashScreen);
