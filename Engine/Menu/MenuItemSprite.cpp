/*
 * Keeps up to three pictures as children and makes only the one for the present state visible. A
 * new picture, a press and a change of the enabled flag all end in showImage(), which reads the
 * flags of the base class, so the overrides call the base first. Hooks run last, when the picture
 * has already changed.
 */
#include "Engine/Menu/MenuItemSprite.h"

#include <utility>

namespace engine
{
MenuItemSprite* MenuItemSprite::create(Node* normal, Node* selected, Node* disabled, MenuHandler handler)
{
    MenuItemSprite* const item = new MenuItemSprite;
    return autoreleased(item, item->initWithImages(normal, selected, disabled, handler));
}

bool MenuItemSprite::initWithImages(Node* normal, Node* selected, Node* disabled, MenuHandler handler)
{
    if (!initWithHandler(handler))
        return false;
    setNormalImage(normal);
    setSelectedImage(selected);
    setDisabledImage(disabled);
    return true;
}

void MenuItemSprite::setNormalImage(Node* image)
{
    // replaceImage() may let go of the last other reference to the item, whose members are still
    // needed after it.
    const Ref<Node> self = this;
    replaceImage(m_normalImage, image);
    fitToNormalImage();
}

void MenuItemSprite::setSelectedImage(Node* image)
{
    replaceImage(m_selectedImage, image);
}

void MenuItemSprite::setDisabledImage(Node* image)
{
    replaceImage(m_disabledImage, image);
}

void MenuItemSprite::replaceImage(Ref<Node>& image, Node* fresh)
{
    if (image == fresh)
        return;

    // The old image may hold the last count of the item.
    const Ref<Node> self = this;
    // The new node is stored before the old one is compared, so a node that still serves another
    // state stays a child: with A as normal and selected picture, setting B as selected leaves A
    // in place.
    const Ref<Node> old = std::exchange(image, Ref<Node>(fresh));
    const bool isUsed = old == m_normalImage || old == m_selectedImage || old == m_disabledImage;
    if (old && !isUsed && old->getParent() == this)
        removeChild(old);
    if (fresh && fresh->getParent() != this)
    {
        fresh->setAnchorPoint({});
        // An image keeps the look it came with, unless the item has one of its own.
        auto* const colored = dynamic_cast<ColorProtocol*>(fresh);
        // White, and 255 below, count as no look of the item's own.
        if (colored && getColor() != Color3B{255, 255, 255})
            colored->setColor(getColor());
        if (colored && getOpacity() != 255)
            colored->setOpacity(getOpacity());
        addChild(fresh);
    }
    showImage();
}

void MenuItemSprite::fitToNormalImage()
{
    // Calls the base method, since the override would set m_hasOwnSize and the first picture would
    // fix the size for good.
    if (m_normalImage && !m_hasOwnSize)
        MenuItem::setContentSize(m_normalImage->getContentSize());
}

void MenuItemSprite::setContentSize(const Size& size)
{
    m_hasOwnSize = true;
    MenuItem::setContentSize(size);
}

/// Shows the image of the present state, else the normal one.
void MenuItemSprite::showImage()
{
    // A disabled item without a disabled picture shows the normal one, even while it is selected.
    Node* shown = m_normalImage;
    if (!isEnabled() && m_disabledImage)
        shown = m_disabledImage;
    else if (isEnabled() && isSelected() && m_selectedImage)
        shown = m_selectedImage;

    for (Node* const image : {m_normalImage.get(), m_selectedImage.get(), m_disabledImage.get()})
        if (image && image != shown)
            image->setVisible(false);
    if (shown)
        shown->setVisible(true);
}

MenuItemSprite::Hook MenuItemSprite::plainFunction(void (*function)(void*))
{
    if (!function)
        return {};
    return [function](Object*, void* argument) { function(argument); };
}

/// By value, since the hook may replace itself.
void MenuItemSprite::runHook(Hook hook)
{
    // Holds the owner while the hook runs. Without an owner its method is skipped, but a plain
    // function still runs.
    const Ref<Object> owner(m_methodOwner.get());
    if (hook)
        hook(owner, m_userArgument);
}

void MenuItemSprite::selected()
{
    MenuItem::selected();
    showImage();
    runHook(m_selectedHook);
}

void MenuItemSprite::unselected()
{
    MenuItem::unselected();
    showImage();
    runHook(m_unselectedHook);
}

void MenuItemSprite::setEnabled(bool enabled)
{
    MenuItem::setEnabled(enabled);
    showImage();
}

void MenuItemSprite::forEachPart(const std::function<void(ColorProtocol&)>& call)
{
    // A node that serves two states is passed twice.
    for (Node* const image : {m_normalImage.get(), m_selectedImage.get(), m_disabledImage.get()})
        if (auto* const colored = dynamic_cast<ColorProtocol*>(image))
            call(*colored);
}
}
