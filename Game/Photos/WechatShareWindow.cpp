/*
 * Shows a window that offers two places to share on WeChat and reports the choice to a delegate.
 * The constructor builds it all: a mask, the layout from its file, the two restyled buttons, then
 * the message with the captions. A press arrives in onMenuPressed, which turns the button's tag
 * into an index for the delegate, and the window then removes itself. Each button can therefore be
 * answered only once.
 */
#include "Game/Photos/WechatShareWindow.h"

#include "Engine/Base/Array.h"
#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <deque>

using engine::Label;
using engine::MenuItemSprite;
using engine::Node;
using engine::Size;

namespace
{
// Tags of the buttons in the layout. They differ from the indices that the delegate gets.
enum Button : int
{
    ButtonClose = 0,
    ButtonFriend = 11,
    ButtonCircle = 12
};

// The text areas are looked up by these tags. PartRoot is set by the constructor when it adds the
// layout.
enum Part : int
{
    PartMenu = 10,
    PartMessage = 20,
    PartFriendCaption = 21,
    PartCircleCaption = 22,
    PartRoot = 99
};

/// Takes the common green picture and stays as wide as it was.
void dressButton(MenuItemSprite& item)
{
    // Measured before the pictures change, because the item takes its size from them. An item 200
    // wide with a new picture 100 wide gets a horizontal scale of 2.
    const float width = item.getContentSize().width;
    // Makes a new sprite at each call, as one node can't serve as both pictures.
    const auto picture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("button_green4.png"); };
    item.setNormalImage(picture());
    item.setSelectedImage(picture());
    menuItemSelected(&item);
    item.setScaleX(width / item.getContentSize().width);
}

void addIcon(MenuItemSprite& item)
{
    engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe("neighbours_weixin2.png");
    const Size size = item.getContentSize();
    const float scale = 0.9f * size.height / icon->getContentSize().height;
    // Undoes the button's horizontal stretch, which children inherit. With a height of 50 for the
    // button and 90 for the icon the scale is 0.5; on a button stretched by 2 the icon gets 0.25
    // across and still looks undistorted.
    icon->setScaleX(scale / item.getScaleX());
    icon->setScaleY(scale);
    icon->setPosition(0.2f * size.width, 0.5f * size.height);
    item.addChild(icon, 10);
}

void addText(Node& area, const char* text, const char* font, int fontSize, const engine::Color3B& color,
             engine::HorizontalAlignment alignment)
{
    // The label gets the whole area as its box, so the alignments work within the area.
    const Size size = area.getContentSize();
    Label* const label =
        Label::create(text, font, static_cast<float>(fontSize), size, alignment, engine::VerticalAlignment::Center);
    label->setColor(color);
    label->setPosition(size.width / 2, size.height / 2);
    area.addChild(label);
}
}

// The cast gives null for a delegate that is no engine::Object. The owner of such a delegate can
// call setIsDelegateReleased to stop the window from calling it.
WechatShareWindow::WechatShareWindow(const char* message, WechatWindowDelegate* delegate)
    : m_delegate(delegate), m_keptDelegate(dynamic_cast<engine::Object*>(delegate))
{
    if (!init())
        return;
    MaskLayer* const mask = MaskLayer::create();
    mask->setIsCloseButtonEnabled(false);
    addChild(mask);
    Node* const root =
        getApp()->getLayoutManager()->loadCCBLayout("WechatShareWindow.ccb", {this, &WechatShareWindow::onMenuPressed});
    if (!root)
        return;
    const Size window = engine::Director::instance()->getWindowSize();
    root->setPosition(window.width / 2, window.height / 2);
    addChild(root, 0, PartRoot);
    dressButtons(root);
    addMessage(root, message);
}

WechatShareWindow::~WechatShareWindow() = default;

void WechatShareWindow::setIsDelegateReleased(bool released)
{
    // One way only: false doesn't bring the delegate back.
    if (released)
        m_delegate = nullptr;
}

/// They may lie in any menu of the layout.
void WechatShareWindow::dressButtons(Node* root)
{
    // Searches level by level and stops as soon as both buttons are found. Menus are checked for
    // the two tags but not searched any deeper.
    int missing = 2;
    std::deque<Node*> nodes{root};
    while (!nodes.empty() && missing > 0)
    {
        Node* const node = nodes.front();
        nodes.pop_front();
        if (!dynamic_cast<engine::Menu*>(node))
        {
            for (engine::Object* const child : *node->getChildren())
                nodes.push_back(static_cast<Node*>(child));
            continue;
        }
        for (const int tag : {ButtonCircle, ButtonFriend})
            if (auto* const item = dynamic_cast<MenuItemSprite*>(node->childByTag(tag)))
            {
                // Has to come before the icon, which depends on the button's new size and scale.
                dressButton(*item);
                if (tag == ButtonCircle)
                    addIcon(*item);
                --missing;
            }
    }
}

void WechatShareWindow::addMessage(Node* root, const char* message)
{
    // Without a message the captions are left out as well, since they use the font size fitted to
    // it.
    Node* const area = root->childByTag(PartMessage);
    if (!area || !message)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    const CFontManager::fontConfig captionFont = CFontManager::shareFontManager()->getButtonFont(13);
    const Size size = area->getContentSize();
    const int fitting = getApp()->getUIContext()->autofitString(
        message, size, font.fontFile, static_cast<int>(getApp()->getGraphicsContext()->adjustedFontSize(11)));
    addText(*area, message, font.fontFile, fitting, font.color, engine::HorizontalAlignment::Left);

    // Out of 255, so a fifth of full opacity.
    constexpr uint8_t faint = 51;
    constexpr float margin = 10;
    getApp()->getTextureManager()->loadTextureSheet("allpanel.plist");
    auto* const background = makeNineSlice("helicopterorder_panel_7.png");
    background->setOpacity(faint);
    // Centred on the area, the background sticks out by 5 on each side: 300 by 100 becomes 310 by
    // 110.
    background->setPreferredSize({size.width + margin, size.height + margin});
    background->setPosition(size.width / 2, size.height / 2);
    area->addChild(background);
    area->setAnchorPoint({0.5f, 0.5f});

    // A caption whose area the layout lacks is skipped.
    for (const auto& [tag, key] : {std::pair(PartCircleCaption, "wechat_sharecycle_text"),
                                   std::pair(PartFriendCaption, "wechat_sharefriend_text")})
        if (Node* const caption = root->childByTag(tag))
            addText(*caption, Zentik::localized(key), captionFont.fontFile, fitting, font.color,
                    engine::HorizontalAlignment::Center);
}

void WechatShareWindow::onEnter()
{
    Layer::onEnter();
    startTouches(this, true);
}

void WechatShareWindow::onExit()
{
    stopTouches(this);
    Layer::onExit();
}

bool WechatShareWindow::ccTouchBegan(engine::Touch*, engine::Event*)
{
    // Claims the touch without acting on it.
    return true;
}

void WechatShareWindow::onMenuPressed(engine::Object* sender)
{
    playClick();
    const auto* const item = dynamic_cast<Node*>(sender);
    // The fallback can't be 0, which is the tag of the close button: a sender that is no node
    // would then close the window.
    switch (item ? item->getTag() : -1)
    {
    case ButtonCircle:
        return clickedButtonAtAtIndex(0);
    case ButtonFriend:
        return clickedButtonAtAtIndex(1);
    case ButtonClose:
        return clickedButtonAtAtIndex(2);
    default:
        return;
    }
}

void WechatShareWindow::clickedButtonAtAtIndex(int index)
{
    // The delegate may drop the last reference to the window during its call, and the removal
    // below may do so too. This one keeps it alive until the method ends.
    const engine::Ref<WechatShareWindow> self(this);
    if (m_delegate)
        m_delegate->clickedButtonAtIndex(index, this);
    removeFromParent();
}
