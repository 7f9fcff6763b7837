/*
 * Shows one entry of the service's mystical gift list: name, count and icon on a background.
 * init() builds the parts with empty texts, and onEnter() fills them from the entry that the tag
 * points to, so the tag must be set before the cell enters. An icon that can't be loaded at once
 * may come later through the download signal, to which the cell is connected only between
 * onEnter() and onExit().
 */
#include "Game/Goods/GiftBox/CMysticalGiftCell.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Engine/CEventCenter.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/StoreData.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

using engine::Label;
using engine::Size;
using engine::Sprite;

namespace
{
// The height is a fraction of the background's, 0 at the bottom and 1 at the top. The background
// holds the label, and the caller keeps just a weak reference.
Label* addLabel(Sprite& background, const CFontManager::fontConfig& font, float size, float height)
{
    Label* const label = Label::create("", font.fontFile, size);
    label->setColor(font.color);
    label->setPosition(0.5f * background.getContentSize().width, height * background.getContentSize().height);
    background.addChild(label);
    return label;
}
}

CMysticalGiftCell* CMysticalGiftCell::create()
{
    return engine::make<CMysticalGiftCell>();
}

bool CMysticalGiftCell::init()
{
    if (!Layer::init())
        return false;
    Sprite* const background = makeSprite("panel_Whitebackplane5.png");
    // Puts the top left corner at the cell's position, because the list view expects items to draw
    // downward from there.
    background->setAnchorPoint({0, 1});
    addChild(background);
    Sprite* const frame = makeSprite("panel_Whitebackplane3.png");
    frame->setPosition(0.5f * background->getContentSize().width, 0.5f * background->getContentSize().height);
    background->addChild(frame);
    m_iconFrame = frame;

    CFontManager* const fonts = CFontManager::shareFontManager();
    // The name takes its own adjusted size, and only file and colour from the font; the count also
    // uses the font's size.
    m_name =
        addLabel(*background, fonts->getItemNameFont(12), getApp()->getGraphicsContext()->adjustedFontSize(10), 0.9f);
    const CFontManager::fontConfig numbers = fonts->getSubStatNumberFont();
    m_count = addLabel(*background, numbers, static_cast<float>(numbers.size), 0.1f);
    return true;
}

void CMysticalGiftCell::onEnter()
{
    // Connected before update() asks for the icon, so that a download reported from then on
    // reaches the cell.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CMysticalGiftCell::internetImageReady);
    update();
    Layer::onEnter();
}

void CMysticalGiftCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    Layer::onExit();
}

// Looked up anew on each call, so no pointer into the list is kept. A tag outside the list gives
// null, just as an object of another class does.
StoreData* CMysticalGiftCell::getGift() const
{
    const engine::Array* const gifts = CGiftService::instance()->getMysticalGiftList();
    const int index = getTag();
    return index >= 0 && index < gifts->count() ? dynamic_cast<StoreData*>(gifts->objectAtIndex(index)) : nullptr;
}

void CMysticalGiftCell::update()
{
    const StoreData* const gift = getGift();
    if (!gift)
        return;
    m_name->setString(gift->getName());
    m_count->setString(std::string("x") + gift->getStringValue("qty"));
    // Null leaves the frame as it is, until internetImageReady() brings a path.
    if (const char* const path =
            getApp()->getResourceManager()->loadResourceForItemIcon(gift->getId(), true, "item", 3))
        setIcon(path);
}

void CMysticalGiftCell::internetImageReady(const char* path, const char* itemId, const char*)
{
    const StoreData* const gift = getGift();
    // The signal reports downloads for other items too, so the id is compared as text: gift 512
    // takes only "512". Cells with the same gift each take the icon.
    if (gift && itemId && std::to_string(gift->getId()) == itemId)
        setIcon(path);
}

void CMysticalGiftCell::setIcon(const char* path)
{
    constexpr int iconTag = 1;
    // A null path or a picture that can't be made leaves the former icon in place.
    Sprite* const icon = path ? Sprite::create(path) : nullptr;
    if (!icon)
        return;
    const Size& size = m_iconFrame->getContentSize();
    icon->setPosition(size.width / 2, size.height / 2);
    if (!getApp()->getGraphicsContext()->isHDResolution())
        icon->setScale(0.8f);
    // The tag finds the former icon, so repeated updates replace it and don't pile icons up.
    m_iconFrame->removeChildByTag(iconTag);
    m_iconFrame->addChild(icon, 0, iconTag);
}
