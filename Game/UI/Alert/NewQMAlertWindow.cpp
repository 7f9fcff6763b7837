/*
 * Shows an alert with title, text, character picture and two buttons, built from an animated
 * layout. A press goes to the delegate first and then starts closing; the window goes away only
 * once the "close" animation reports its end. The content can be swapped for a custom node with
 * item icons, which are remembered by item id so that a picture downloaded later still reaches its
 * place. Downloads and animation events are listened to only between onEnter() and onExit().
 */
#include "Game/UI/Alert/NewQMAlertWindow.h"

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <utility>

using engine::Node;

namespace
{
// TagSecond and TagContent share the value 1 without clashing, because one is looked up below the
// menu and the other below the layout's root.
enum Tag
{
    TagOk = 0,
    TagSecond = 1,
    TagContent = 1, ///< a child of the layout's root that holds all those below
    TagTitle = 2,
    TagText = 3,
    TagMenu = 4,
    TagCharacters = 5,
    TagTextAlone = 6 ///< without a title, the middle of the paper
};

void addText(Node* area, const char* text)
{
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    font.size = CFontManager::shareFontManager()->getFontSize(11);
    // Null or empty text adds no child. initContent() relies on this when it checks whether there
    // is a title.
    if (text && *text)
        addCaption(area, text, font);
}
}

NewQMAlertWindow* NewQMAlertWindow::create(const char* title, const char* content, QMAlertWindowDelegate* delegate,
                                           AlertCharacter character)
{
    auto* const window = new NewQMAlertWindow;
    // On success the window is returned with the reference that came from new, which the caller
    // takes over; on failure that reference is released here.
    if (window->init(title, content, delegate, character))
        return window;
    window->release();
    return nullptr;
}

// Goes down two levels, from the panel to its content node and from there to the area. It gives
// null when any of them is missing, also before setPanel().
Node* NewQMAlertWindow::findArea(int tag) const
{
    const Node* const content = getPanel() ? getPanel()->childByTag(TagContent) : nullptr;
    return content ? content->childByTag(tag) : nullptr;
}

bool NewQMAlertWindow::init(const char* title, const char* content, QMAlertWindowDelegate* delegate,
                            AlertCharacter character)
{
    if (!CBaseLayer::init())
        return false;
    const engine::Size window = engine::Director::instance()->getWindowSize();
    setContentSize(window);
    getApp()->getTextureManager()->loadTextureSheet("questui.plist");
    engine::AnimationManager* manager = nullptr;
    Node* const root = getApp()->getLayoutManager()->loadCCBILayout("fishing_tips02.ccbi", this, &manager, true);
    if (!root)
        return false;
    m_animationManager = manager;
    root->setPosition(window.width / 2, window.height / 2);
    // The explicit order 1 matters because the mask is added later, by addMask(), and the layout
    // has to stay in front of it.
    addChild(root, 1);
    setPanel(root);
    addMask();

    const engine::MenuHandler pressed{this, &NewQMAlertWindow::onMenuPressed};
    const Node* const menu = findArea(TagMenu);
    auto* const ok = dynamic_cast<engine::MenuItemSprite*>(menu ? menu->childByTag(TagOk) : nullptr);
    auto* const second = dynamic_cast<engine::MenuItemSprite*>(menu ? menu->childByTag(TagSecond) : nullptr);
    // Both buttons have to be there: if either is missing, neither gets a handler. Only the first
    // gets a caption.
    if (ok && second)
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
        menuItemSelected(second);
        menuItemAddFontAndSelected("OK", font.fontFile, font.size, ok, true, true);
        ok->setTarget(pressed);
        second->setTarget(pressed);
    }
    const Node* const characters = findArea(TagCharacters);
    for (const int tag : {AlertCharacter_1, AlertCharacter_2, AlertCharacter_3})
        if (Node* const picture = characters ? characters->childByTag(tag) : nullptr)
            picture->setVisible(tag == character);
    // The title has to be set before the content, because initContent() counts the title's
    // children to choose the text area.
    initTitle(title);
    initContent(content);
    m_delegate = delegate;
    return true;
}

void NewQMAlertWindow::initTitle(const char* text)
{
    addText(findArea(TagTitle), text);
}

void NewQMAlertWindow::initContent(const char* text)
{
    const Node* const title = findArea(TagTitle);
    const bool hasTitle = title && title->getChildren()->count() > 0;
    // With a title the text goes to area 3 below it; without one it goes to area 6, the middle of
    // the paper.
    addText(findArea(hasTitle ? TagText : TagTextAlone), text);
}

void NewQMAlertWindow::changeContentNode(Node* node)
{
    Node* const area = findArea(TagText);
    // A null node or a missing area leaves the present content in place.
    if (!node || !area)
        return;
    area->removeAllChildren();
    // Puts the node's position in the middle of the area: 200 by 100 gives 100, 50.
    node->setPosition(area->getContentSize().width / 2, area->getContentSize().height / 2);
    area->addChild(node);
}

void NewQMAlertWindow::changeContentNode(Node* node, const std::vector<int>& itemIds)
{
    changeContentNode(node);
    // Tested again because the call above returns nothing, even when it has turned down a null
    // node.
    if (!node)
        return;
    for (const int id : itemIds)
    {
        Node* const holder = node->childByTag(id);
        // Stored even when no child carries the id; addIcon() then returns at once on the null
        // holder, now and after a download.
        m_iconHolders[id] = holder;
        addIcon(holder, getApp()->getResourceManager()->loadResourceForItemIcon(id));
    }
}

void NewQMAlertWindow::addIcon(Node* holder, const char* picturePath)
{
    if (!holder)
        return;
    // Clears the old picture or waiting animation first, so that a second call for the same holder
    // does not stack them.
    holder->removeAllChildren();
    const engine::Size& size = holder->getContentSize();
    engine::Sprite* const icon = picturePath && *picturePath ? engine::Sprite::create(picturePath) : nullptr;
    // No path, an empty path and a picture that cannot be made all lead to the waiting animation,
    // which stays until internetImageReady() calls again with a usable file.
    if (!icon)
    {
        FX::addWaittingAnimation(holder, size.width / 2, size.height / 2);
        return;
    }
    const engine::Size& picture = icon->getContentSize();
    // The smaller ratio fits the whole picture in without distortion. A holder of 80 by 60 and a
    // picture of 160 by 40 give 0.5 and 1.5, so 0.5 is used and the icon becomes 80 by 20. Small
    // pictures are enlarged the same way.
    icon->setScale(std::min(size.width / picture.width, size.height / picture.height));
    icon->setPosition(size.width / 2, size.height / 2);
    holder->addChild(icon);
}

void NewQMAlertWindow::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &NewQMAlertWindow::internetImageReady);
    if (m_animationManager)
        m_animationManager->setDelegate(this);
}

void NewQMAlertWindow::onExit()
{
    CBaseLayer::onExit();
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    // Cleared so that the animation manager does not call a window that has left the scene.
    if (m_animationManager)
        m_animationManager->setDelegate(nullptr);
}

void NewQMAlertWindow::internetImageReady(const char* path, const char* id, const char*)
{
    // Ids arrive as text, so "12" finds the holder stored under 12. A null id or one that this
    // window does not show ends in the no-match case and is ignored.
    const auto holder = id ? m_iconHolders.find(std::atoi(id)) : m_iconHolders.end();
    if (path && holder != m_iconHolders.end())
        addIcon(holder->second, path);
}

void NewQMAlertWindow::onMenuPressed(engine::Object* sender)
{
    const auto* const item = dynamic_cast<const Node*>(sender);
    // Presses during the closing animation are dropped, so the delegate hears of one button at
    // most.
    if (!item || m_isClosing)
        return;
    // Keeps the window alive through the delegate call, which may remove it, so that closing below
    // still works on a valid object.
    const engine::Ref<NewQMAlertWindow> self(this);
    playClick();
    if (m_delegate)
        m_delegate->newClickedButtonAtIndex(item->getTag(), this);
    respondToBackBtn();
}

// Also the common way out for button presses. Called directly, it closes the window without
// telling the delegate.
bool NewQMAlertWindow::respondToBackBtn()
{
    // Sets the flag and tests its old value in one step: the first call sees false and goes on,
    // later ones see true and do not restart the animation.
    if (std::exchange(m_isClosing, true))
        return true;
    if (m_animationManager)
        m_animationManager->runAnimationsForSequenceNamed("close");
    if (getMask())
        getMask()->willClose();
    return true;
}

void NewQMAlertWindow::completedAnimationSequenceNamed(const char* name)
{
    // Other sequences of the layout end here too and must not close the window; strcmp gives 0 on
    // a match.
    if (!std::strcmp(name, "close"))
        willClose(0);
}
