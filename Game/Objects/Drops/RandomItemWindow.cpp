/*
 * Builds a popup from an alert layout: a picture, a text with the item's count and name, and an OK
 * button. The constructor does all the building, and the text can be redrawn later with another
 * count. Everything hangs on m_layout, which stays null when the layout can't be loaded; the
 * window is then empty. To close, the window asks the node queue to pop it and doesn't remove
 * itself.
 */
#include "Game/Objects/Drops/RandomItemWindow.h"

#include "Engine/Input/Touches.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/FadeToEx.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/CNodeQueueManager.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"

#include <algorithm>

namespace
{
// Tags of nodes looked up in the layout, except TagPanel and TagLabel, which this code gives to
// the nodes it adds.
enum Tag
{
    TagClose = 0,
    TagMenu = 10,
    TagOk = 12,
    TagText = 21,
    TagLight = 29, ///< behind the portrait
    TagPortrait = 30,
    TagPanel = 99,
    TagLabel = 10000
};
}

RandomItemWindow::RandomItemWindow(const std::string& name, engine::Sprite* picture) : m_name(name)
{
    init();
    engine::Node* const layout =
        getApp()->getLayoutManager()->loadCCBLayout("QMAlertWindow.ccb", {this, &RandomItemWindow::menuCallback});
    if (!layout)
    {
        m_itemNum = 0; // so that the queue passes it over
        return;
    }
    const engine::Size window = engine::Director::instance()->getWindowSize();
    layout->setPosition(window.width / 2, window.height / 2);
    addChild(layout, 0, TagPanel);
    for (const int tag : {TagLight, TagPortrait}) // of who asks: here nobody does
        layout->removeChildByTag(tag);
    // Has to be set before the two calls below, which reach the text area and the button through
    // it.
    m_layout = layout;
    setItemNum(m_itemNum);
    addPicture(picture);
}

void RandomItemWindow::addPicture(engine::Sprite* picture)
{
    // Parts of the window's height
    constexpr float middle = 0.45f;
    constexpr float highest = 0.3f; ///< between the words and the button
    auto* const ok = dynamic_cast<engine::MenuItemSprite*>(findNode(m_layout, {TagMenu, TagOk}));
    if (!ok)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    menuItemAddFontAndSelected("OK", font.fontFile, font.size, ok, true, true);
    if (!picture)
        return;
    const float height = m_layout->getContentSize().height;
    picture->setPosition(ok->getPositionX(), middle * height);
    // This can shrink the picture but not enlarge it. In a layout 400 high the limit is 120, so a
    // picture 100 high at scale 1.5 is cut to 1.2.
    picture->setScale(std::min(picture->getScale(), highest * height / picture->getContentSize().height));
    m_layout->addChild(picture);
}

void RandomItemWindow::setItemNum(int count)
{
    m_itemNum = count;
    engine::Node* const area = m_layout ? m_layout->childByTag(TagText) : nullptr;
    if (!area)
        return;
    const Zentik::CGraphicsContext& graphics = *getApp()->getGraphicsContext();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.size = graphics.adjustedFontSize(12);
    const engine::Size& size = area->getContentSize();
    engine::Label* const label = makeCaption(Zentik::getFilledText("random_item_text", {std::to_string(count), m_name}),
                                             font, {size.width, graphics.adjustedScale(32)});
    label->setPosition(size.width / 2, size.height / 2);
    // The old label is taken out by its tag, so a new count replaces the text instead of covering
    // it.
    area->removeChildByTag(TagLabel);
    area->addChild(label, 0, TagLabel);
}

void RandomItemWindow::onEnter()
{
    constexpr float fading = 1.5f;
    Layer::onEnter();
    startTouches(this, true);
    if (m_layout)
        m_layout->runAction(FadeToEx::create(fading, 255));
}

void RandomItemWindow::onExit()
{
    stopTouches(this);
    // After a tap on the button the children are left alone, since the exit may come while that
    // button is still in its callback.
    if (!m_isClosed)
        removeAllChildren();
    Layer::onExit();
}

bool RandomItemWindow::ccTouchBegan(engine::Touch*, engine::Event*)
{
    return true;
}

void RandomItemWindow::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<engine::Node*>(sender);
    if (m_isClosed || !button || (button->getTag() != TagClose && button->getTag() != TagOk))
        return;
    playClick();
    // Set before the pop, as onExit may run inside it and reads the flag. It also keeps a second
    // tap from popping the next window.
    m_isClosed = true;
    controllers()->getNodeQueueManager()->popNodeFromQueue(true);
}
