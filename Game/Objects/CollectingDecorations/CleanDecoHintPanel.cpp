/*
 * Shows a hint panel with two icons and two texts that a delegate supplies; without one, a default
 * delegate explains the loudspeaker and the brush. show() builds the panel and hands it to the
 * scene, init() fills the layout, and onEnter() plays the opening. The close button and the back
 * key both lead to onMenuItemClose(), which only starts the closing animation. The scene drops the
 * panel when that animation reports its end, and the destructor then lets the delegate clean up.
 */
#include "Game/Objects/CollectingDecorations/CleanDecoHintPanel.h"

#include "Engine/Menu/MenuItem.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>
#include <utility>

using engine::Node;

namespace
{
constexpr const char* panelName = "CleanDecoHintPanel";
constexpr int closeTag = 10;

Zentik::CTextureManager& textures()
{
    return *getApp()->getTextureManager();
}

/// The icon takes the place that the layout leaves for it.
void putIcon(Node* content, int placeTag, engine::Sprite* icon, float scale)
{
    // A missing place or icon is skipped, and the rest of the panel is still built.
    Node* const place = content->childByTag(placeTag);
    if (!place || !icon)
        return;
    icon->setPosition(place->getPosition());
    // The factor multiplies the scale the icon came with: 0.5 at a factor of 0.8 becomes 0.4.
    icon->setScale(icon->getScaleX() * scale);
    content->addChild(icon);
    // The place goes last, since its position is needed until the icon stands there.
    place->removeFromParent();
}

void addTip(Node* content, int placeTag, const std::string& text, const engine::Size& box)
{
    constexpr engine::Color3B brown{155, 75, 15};
    // Unlike an icon's place, this one stays in the layout and gives only the position; the size
    // comes from the caller.
    const Node* const place = content->childByTag(placeTag);
    if (!place)
        return;
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    addCaption(content, text,
               {CFontManager::shareFontManager()->getBodyTextFont(false).fontFile,
                static_cast<int>(graphics.adjustedFontSize(13)), brown},
               place->getPosition() + engine::Point(graphics.adjustedX(3), 0), box);
}
}

// What it explains unless told otherwise

engine::Sprite* CHintPanelDelegate::getFirstIcon()
{
    // The sheet is loaded before the lookup, which finds the picture by its frame name.
    textures().loadTextureSheet("neighbour.plist");
    return textures().spriteWithFrameNameSafe("neighbours_loudspeaker.png");
}

engine::Sprite* CHintPanelDelegate::getSecondIcon()
{
    textures().loadTextureSheetToTexSet("cleandec.plist");
    return textures().spriteWithFrameNameSafe("cleandec_store_brush.png");
}

std::string CHintPanelDelegate::getFirstTips()
{
    return Zentik::localized("collectable_decoration_tips_speaker");
}

std::string CHintPanelDelegate::getSecondTips()
{
    return Zentik::localized("collectable_decoration_tips_brush");
}

void CHintPanelDelegate::onCleanup()
{
    // Unloads the sheets that the two icon getters load, named here without their extension.
    textures().unloadTextureSheet("neighbour");
    textures().unloadTextureSheet("cleandec");
}

// The panel

void CleanDecoHintPanel::show(CHintPanelDelegate* delegate)
{
    // Null is replaced here, so the panel's methods use the delegate without a check.
    auto* const panel = new CleanDecoHintPanel(delegate ? delegate : engine::autoreleased(new CHintPanelDelegate));
    GameScene::sharedInstance()->showPanel(engine::autoreleased(panel, panel->init()), panelName);
}

CleanDecoHintPanel::CleanDecoHintPanel(CHintPanelDelegate* delegate) : CBaseLayer(panelName), m_delegate(delegate) {}

CleanDecoHintPanel::~CleanDecoHintPanel()
{
    // The delegate has to be alive until this point, not just until the panel leaves the screen.
    m_delegate->onCleanup();
}

bool CleanDecoHintPanel::init()
{
    if (!CBaseLayer::init())
        return false;
    // The mask is set before the layout is loaded; onExit() and onMenuItemClose() use it without a
    // check.
    setMask(MaskLayer::create());
    addChild(getMask());
    Node* const layout = addPanelLayout(*this, "2rewre.ccbi", m_animations);
    Node* const content = layout ? layout->childByTag(1) : nullptr;
    if (!content)
        return false;
    // A layout without this button still gives a panel, which the back key can close.
    if (auto* const close = dynamic_cast<engine::MenuItem*>(findNode(content, {9, closeTag})))
        close->setTarget({this, &CleanDecoHintPanel::menuCallback});
    putIcon(content, 30, m_delegate->getFirstIcon(), 0.8f);
    putIcon(content, 31, m_delegate->getSecondIcon(), 1);
    // Both texts get the box of place 20, and place 21 gives only a position. Without place 20 the
    // box is an empty size.
    const Node* const box = content->childByTag(20);
    const engine::Size size = box ? box->getContentSize() : engine::Size();
    addTip(content, 20, m_delegate->getFirstTips(), size);
    addTip(content, 21, m_delegate->getSecondTips(), size);
    return true;
}

void CleanDecoHintPanel::onEnter()
{
    CBaseLayer::onEnter();
    // The delegate is set before the animation runs, so that its end is reported here. onExit()
    // takes it back, so a panel that has left the scene gets no more reports.
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void CleanDecoHintPanel::onExit()
{
    getMask()->willClose();
    m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void CleanDecoHintPanel::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<Node*>(sender);
    if (button && button->getTag() == closeTag)
        onMenuItemClose(sender);
}

void CleanDecoHintPanel::onMenuItemClose(engine::Object*)
{
    // The first call sets the flag and goes on. A later one, such as the back key during the
    // closing animation, finds it set and neither clicks nor restarts the animation.
    if (std::exchange(m_isClosing, true))
        return;
    playClick();
    getMask()->willClose();
    m_animations->runAnimationsForSequenceNamed("close");
}

bool CleanDecoHintPanel::respondToBackBtn()
{
    onMenuItemClose(nullptr);
    return true;
}

void CleanDecoHintPanel::completedAnimationSequenceNamed(const char* name)
{
    // The end of "open" is reported here too and must not close the panel. The name passed on is
    // the one that show() registered.
    if (std::string_view(name) == "close")
        GameScene::sharedInstance()->closePanel(panelName);
}
