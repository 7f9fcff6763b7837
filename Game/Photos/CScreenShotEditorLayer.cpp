/*
 * Sets up the photo screen with its simple HUD and draws what belongs in the photo. A picture
 * starts in captureScreen, which hands captureVisit to photograph and keeps the result in m_image.
 * quickCapture takes the same path from a script, after it has stored extra nodes for captureVisit
 * to draw. Closing saves the player's choices once the editor is in use.
 */
#include "Game/Photos/CScreenShotEditorLayer.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemToggle.h"
#include "Engine/Render/RenderTexture.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/TextureCache.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Photos/CScrollViewPager.h"
#include "Game/Photos/FarmPicture.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Tracking/CTrackingService.h"

using engine::Node;

namespace
{
constexpr const char* panelName = "CScreenShotEditorLayer";
constexpr int panelOrder = 10;
constexpr int simpleHudOrder = -2; ///< below the mask of the editor
}

CScreenShotEditorLayer* CScreenShotEditorLayer::create()
{
    return engine::make<CScreenShotEditorLayer>();
}

CScreenShotEditorLayer* CScreenShotEditorLayer::createAndShow()
{
    CScreenShotEditorLayer* const layer = create();
    if (layer)
        GameScene::sharedInstance()->registerAndAddChild(layer, panelOrder, panelName);
    return layer;
}

// The editing code asks m_nodes for its nodes by these exact strings, so a name changed here must
// change in the layout and in those calls too.
CScreenShotEditorLayer::CScreenShotEditorLayer()
    : PhotoLayer(panelName), m_nodes{"btnShare",       "btnEmotion",    "btnDraw",       "btnText",
                                     "canvasNode",     "sprtSelected",  "anim1",         "anim2",
                                     "anim3",          "sliderThumb1",  "sliderBg1",     "sliderThumb2",
                                     "sliderBg2",      "color1",        "color2",        "emotionContainer",
                                     "btnBrushSize1",  "btnBrushSize2", "btnBrushSize3", "fontSizeSmall",
                                     "fontSizeMiddle", "fontSizeBig",   "textFrame",     "sprtMove"}
{
}

CScreenShotEditorLayer::~CScreenShotEditorLayer()
{
    // The key is the same for each picture, so a texture left in the cache could turn up in a
    // later editor.
    engine::TextureCache::instance()->remove(previewKey);
    getApp()->getTextureManager()->unloadTextureSheet("ScreenshotEditor");
}

bool CScreenShotEditorLayer::init()
{
    if (!PhotoLayer::init())
        return false;
    if (HUDLayer* const hud = hudOnScreen())
        if (Node* const simple = hud->createSimpleHUD())
        {
            // Hidden until showSimpleHUD turns it on. The layer owns it as a child and m_simpleHud
            // only points to it, staying null when there is no HUD to copy from.
            simple->setVisible(false);
            addChild(simple, simpleHudOrder);
            m_simpleHud = simple;
        }

    constexpr float gap = 20;
    engine::Menu* const menu = getCaptureMenu();
    // The toggle is placed from the camera button, so PhotoLayer::init must have built that first.
    // With a camera at x = 700 that is 80 wide, the toggle goes to 700 - (20 + 80) = 600, at the
    // same height.
    const Node* const camera = menu->childByTag(ButtonCamera);
    GameUtil::addMenuToggleButton(menu, {this, &PhotoLayer::menuCallback}, false, "setting_button3.png",
                                  "setting_button3_3.png", ButtonSwitchHud,
                                  camera->getPosition() - engine::Point(gap + camera->getContentSize().width, 0));
    return true;
}

void CScreenShotEditorLayer::onExit()
{
    // The manager keeps a pointer to this layer, and a timeline that ends after the exit must not
    // call back into it.
    if (m_animations)
        m_animations->setDelegate(nullptr);
    PhotoLayer::onExit();
    CLuaHelper::executeGlobalFunction("farm_contest/launcher.lua", "fcScreenShotExit");
}

void CScreenShotEditorLayer::close()
{
    // Before the editor opens, m_editor still has its initial values and not the stored ones.
    // Saving then would overwrite the player's choices with them.
    if (isEditing())
        m_editor.saveUserData();
    PhotoLayer::close();
}

void CScreenShotEditorLayer::showHUDLayer(bool show)
{
    if (HUDLayer* const hud = hudOnScreen())
        hud->setVisible(show);
    SkillManager::sharedInstance()->setPlayLayerVisible(show, true);
}

void CScreenShotEditorLayer::showSimpleHUD(bool show)
{
    if (m_simpleHud)
        m_simpleHud->setVisible(show);
}

void CScreenShotEditorLayer::setShareImageMessage(const char* message)
{
    // A std::string must not be assigned a null pointer.
    m_shareMessage = message ? message : "";
}

void CScreenShotEditorLayer::press(int button)
{
    // The switch is dealt with here and does not reach the base class. The first press turns false
    // into true, shows the HUD and stores 1.
    if (button == ButtonSwitchHud)
    {
        m_isSimpleHudOn = !m_isSimpleHudOn;
        showSimpleHUD(m_isSimpleHudOn);
        return engine::UserDefaults::instance()->setInt("screenshot_layer_hud_switch", m_isSimpleHudOn);
    }
    // Only counted here; the press still goes on to PhotoLayer.
    if (button == ButtonCamera)
        getApp()->getTrackingService()->fire("screenshot_taken", 1);
    PhotoLayer::press(button);
}

// Taking the picture

void CScreenShotEditorLayer::captureScreen()
{
    // Without the farm's layer there is nothing to draw, and m_image stays as it was.
    if (!GameScene::sharedInstance()->getPanZoomLayer())
        return;
    // newImage hands over a reference of its own, which adopt takes without adding another. When
    // photograph gives null, the earlier image is kept.
    if (engine::RenderTexture* const picture = photograph([this] { captureVisit(); }))
        m_image = engine::Ref<engine::Image>::adopt(picture->newImage());
}

void CScreenShotEditorLayer::captureVisit()
{
    // What is visited later is drawn on top: first the farm, then the simple HUD, then the extra
    // nodes. The switch is not tested here, as the HUD's own visibility decides.
    drawFarm();
    if (m_simpleHud)
        m_simpleHud->visit();
    // Null outside a quick capture. Objects that are not nodes are passed over.
    if (m_quickNodes)
        for (engine::Object* const object : *m_quickNodes)
            if (auto* const node = dynamic_cast<Node*>(object))
                node->visit();
}

void CScreenShotEditorLayer::quickCapture(engine::Array* nodes, bool showSimpleHud)
{
    // Set before the photograph, because captureVisit reads it and isQuickCapturing answers by it.
    // With null, the picture is taken without extra nodes and isQuickCapturing stays false.
    m_quickNodes = nodes;
    showSimpleHUD(showSimpleHud);
    photographFarm();
}

// Registered while static objects are initialised. Scripts call the functions by these strings, so
// renaming a C++ method need not change them.
static const auto binding = engine::ScriptClass<CScreenShotEditorLayer, CBaseLayer>("Game", "CScreenShotEditorLayer")
                                .function("createAndShow", &CScreenShotEditorLayer::createAndShow)
                                .method("quickCapture", &CScreenShotEditorLayer::quickCapture)
                                .method("setShareImageMessage", &CScreenShotEditorLayer::setShareImageMessage);
