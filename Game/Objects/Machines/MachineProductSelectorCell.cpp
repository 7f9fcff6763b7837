/*
 * Draws one product of the strip and lets its icon shrink under a finger. Entering the stage, or
 * getting another product while there, asks the resource manager for the icon's path. With an
 * empty path a spinner stands in, until the download signal brings the path for this product's id.
 * Each drawing clears the cell and asks the controller anew whether a lock or a news mark belongs
 * on the icon. The scale found while drawing is kept, since the press animation measures itself
 * against it.
 */
#include "Game/Objects/Machines/MachineProductSelectorCell.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Objects/Machines/IMachineProductSelectorController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>
#include <cstdlib>

using engine::Label;
using engine::Size;
using engine::Sprite;

namespace
{
enum Tag
{
    TagPress = 10, ///< an action
    TagIcon = 100,
    TagLock = 101,
    TagNews = 102
};
}

MachineProductSelectorCell* MachineProductSelectorCell::create(IMachineProductSelectorController* controller,
                                                               const Size& cellSize, const Size& iconSize,
                                                               int productId)
{
    return engine::make<MachineProductSelectorCell>(controller, cellSize, iconSize, productId);
}

bool MachineProductSelectorCell::init(IMachineProductSelectorController* controller, const Size& cellSize,
                                      const Size& iconSize, int productId)
{
    if (!TableViewCell::init())
        return false;
    m_controller = controller;
    m_productId = productId;
    // The smallest of the four sides gives a square that fits both sizes: a cell of 120 by 100
    // with an icon size of 90 by 110 gives 90.
    m_iconSide = std::min({cellSize.width, cellSize.height, iconSize.width, iconSize.height});
    setContentSize(cellSize);
    return true;
}

void MachineProductSelectorCell::updateWithProductId(int productId)
{
    m_productId = productId;
    FX::delWaittingAnimation(this);
    // Cleared here as well as in addProductIcon, because a product without store data never gets
    // that far and would leave the former icon standing.
    removeAllChildren();
    // A cell that isn't in the strip yet loads the icon when it gets there.
    if (isOnStage())
        loadProductIcon();
}

void MachineProductSelectorCell::updateStatus()
{
    updateWithProductId(m_productId);
}

void MachineProductSelectorCell::onTouched()
{
    if (!m_productId || !m_controller->isNewlyUnlocked(m_productId))
        return;
    // The flag has to fall before the redraw, which reads it again to decide about the news mark.
    m_controller->setNewlyUnlocked(m_productId, false);
    updateStatus();
}

void MachineProductSelectorCell::setSelected(bool selected)
{
    // A locked product keeps its news flag while it stands in the frame. onTouched itself doesn't
    // look at the lock.
    if (selected && m_productId && !m_controller->isProductLocked(m_productId))
        onTouched();
}

// The icon

void MachineProductSelectorCell::loadProductIcon()
{
    if (GlobalData::instance()->getStoreData(m_productId))
        addProductIcon(getApp()->getResourceManager()->loadResourceForItemIcon(m_productId, false, "item", 3));
}

void MachineProductSelectorCell::internetImageReady(const char* path, const char* id, const char*)
{
    // The signal also reports other items, so the id must match. Text that is no number becomes 0,
    // which would match a blank cell if the product weren't tested first.
    if (id && m_productId && std::atoi(id) == m_productId)
        addProductIcon(path);
}

void MachineProductSelectorCell::addProductIcon(const char* path)
{
    constexpr float spinnerSize = 65;
    const Size& cell = getContentSize();
    FX::delWaittingAnimation(this);
    // The same product can be drawn twice, first as a spinner and then as an icon, so what was
    // there goes first.
    removeAllChildren();
    if (!path || !*path)
    {
        FX::addWaittingAnimation(this, cell.width / 2, cell.height / 2,
                                 m_iconSide / getApp()->getGraphicsContext()->adjustedScale(spinnerSize));
        return;
    }
    Sprite* const icon = getApp()->getTextureManager()->spriteWithFileNameSafe(path);
    const Size& size = icon->getContentSize();
    // The longer side fills the square and the proportions stay: 200 by 100 in a square of 90
    // gives 0.45, so 90 by 45. The 1 keeps an empty picture from dividing by zero.
    m_iconScale = m_iconSide / std::max({size.width, size.height, 1.f});
    icon->setScale(m_iconScale);
    icon->setPosition(cell.width / 2, cell.height / 2);
    addChild(icon, 0, TagIcon);
    // The lock goes before the news mark, so a new product that is still locked shows only the
    // lock.
    if (m_controller->isProductLocked(m_productId) || m_controller->isAdditionProductButNotUsed(m_productId))
    {
        icon->setGrayMode(true);
        addLock();
    }
    else if (m_controller->isNewlyUnlocked(m_productId))
        addNewsMark();
}

void MachineProductSelectorCell::addLock()
{
    Sprite* const lock = makeSprite("panelui_lock.png");
    lock->setScale(0.7f);
    lock->setPosition(getContentSize().width * 0.75f, getContentSize().height * 0.3f);
    addChild(lock, 0, TagLock);
}

void MachineProductSelectorCell::addNewsMark()
{
    constexpr engine::Color3B yellow{255, 255, 0};
    constexpr float tilt = 35;
    Sprite* const mark = makeSprite("select_panel_new.png");
    const Size& size = mark->getContentSize();
    const Size& cell = getContentSize();
    // Puts the mark's upper right corner on that of the icon's square. With a cell 100 wide, a
    // square of 80 and a mark of 30, the middle is at 75 and the right edge at 90, which is 50 +
    // 40.
    mark->setPosition((cell.width + m_iconSide - size.width) / 2, (cell.height + m_iconSide - size.height) / 2);
    addChild(mark, 0, TagNews);

    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemDescriptionFont();
    const float shift = getApp()->getGraphicsContext()->adjustedScale(2);
    Label* const label = Label::create(Zentik::localized("New"), font.fontFile, static_cast<float>(font.size));
    label->setColor(yellow);
    label->setRotation(tilt);
    label->setPosition(size.width / 2 + shift, size.height / 2 + shift);
    mark->addChild(label);
}

// Touches

void MachineProductSelectorCell::onEnter()
{
    TableViewCell::onEnter();
    startTouches(this, false);
    // Connected before the icon is asked for, so that a download finishing right then is still
    // heard.
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &MachineProductSelectorCell::internetImageReady);
    loadProductIcon();
}

void MachineProductSelectorCell::onExit()
{
    stopTouches(this);
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    TableViewCell::onExit();
}

void MachineProductSelectorCell::playPress(bool comesBack)
{
    constexpr float seconds = 0.08f;
    constexpr float pressed = 0.7f;
    engine::Node* const icon = childByTag(TagIcon);
    // A blank cell or one with a spinner has no icon to press.
    if (!icon)
        return;
    // A press still running would go on scaling the icon against the new one.
    icon->stopActionsByTag(TagPress);
    // The part of the way still to shrink, so that the speed stays the same from any starting
    // scale. At 0.85 of the full scale it is (0.85 - 0.7) / 0.3 = 0.5, which takes 0.04 seconds;
    // an icon already pressed needs none.
    const float way = std::clamp((icon->getScale() / m_iconScale - pressed) / (1 - pressed), 0.f, 1.f);
    engine::IntervalAction* action = engine::ScaleTo::create(seconds * way, pressed * m_iconScale);
    // The shrinking is finished before the icon grows back, so even a very short tap shows.
    if (comesBack)
        action = engine::Sequence::create({action, engine::ScaleTo::create(seconds, m_iconScale)});
    action->setTag(TagPress);
    icon->runAction(action);
}

bool MachineProductSelectorCell::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    if (!containsTouchLocation(touch, this))
        return false;
    playPress(false);
    return true;
}

void MachineProductSelectorCell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    playPress(true);
}

void MachineProductSelectorCell::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // A cancelled touch must bring the icon back too, or it would stay small.
    playPress(true);
}
