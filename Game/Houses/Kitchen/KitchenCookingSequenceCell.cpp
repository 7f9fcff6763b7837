#include "Game/Houses/Kitchen/KitchenCookingSequenceCell.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Ease.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Session/Application/GameApplication.h"

#include <cstdlib>

using engine::Sequence;
using engine::Sprite;

namespace
{
constexpr int iconTag = 9527;
constexpr float fadeSeconds = 0.5f;
constexpr float waitSeconds = 0.2f; ///< before the icon fades out
constexpr float pressSeconds = 0.05f;
constexpr float pressedScale = 1.3f;
}

KitchenCookingSequenceCell* KitchenCookingSequenceCell::create(int cookbookId, const engine::MenuHandler& tapped)
{
    return engine::make<KitchenCookingSequenceCell>(cookbookId, tapped);
}

bool KitchenCookingSequenceCell::init(int cookbookId, const engine::MenuHandler& tapped)
{
    if (!initWithHandler(tapped))
        return false;
    m_cookbookId = cookbookId;
    Sprite* const tab = getApp()->getTextureManager()->spriteWithFrameNameSafe("kitchenpanel_13.png");
    const engine::Size& size = tab->getContentSize();
    tab->setRotation(90);
    tab->setPosition(size.width / 2, size.height / 2);
    setContentSize(size);
    setAnchorPoint({0.5f, 0.5f});
    addChild(tab);
    m_tab = tab;
    trySetProductSequenceIcon(cookbookId);
    return true;
}

void KitchenCookingSequenceCell::onEnter()
{
    MenuItem::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &KitchenCookingSequenceCell::internetImageReady);
}

void KitchenCookingSequenceCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    MenuItem::onExit();
}

// The dish's picture

void KitchenCookingSequenceCell::trySetProductSequenceIcon(int itemId)
{
    if (const char* const path = requestIcon(m_tab.get(), m_icon, itemId, true))
        setProductSequenceIcon(path);
}

void KitchenCookingSequenceCell::setProductSequenceIcon(const char* path)
{
    Sprite* const icon = replaceIcon(m_tab.get(), m_icon, path);
    if (!icon)
        return;
    const engine::Size& size = m_tab->getContentSize();
    m_iconScale = 0.9f * size.width / icon->getContentSize().width;
    icon->setPosition(0.4f * size.width, 0.5f * size.height);
    icon->setScale(m_iconScale);
    icon->setRotation(-m_tab->getRotation());
    icon->setOpacity(m_tab->getOpacity());
    icon->setTag(iconTag);
}

void KitchenCookingSequenceCell::internetImageReady(const char* path, const char* name, const char*)
{
    if (name && std::atoi(name) == m_cookbookId)
        setProductSequenceIcon(path);
}

void KitchenCookingSequenceCell::setAllItemsOpacity(int opacity)
{
    m_tab->setOpacity(static_cast<uint8_t>(opacity));
    if (m_icon)
        m_icon->setOpacity(static_cast<uint8_t>(opacity));
}

// Under the finger

void KitchenCookingSequenceCell::selected()
{
    MenuItem::selected();
    productSelectAction();
}

void KitchenCookingSequenceCell::unselected()
{
    MenuItem::unselected();
    productUnselectAction();
}

void KitchenCookingSequenceCell::productSelectAction()
{
    if (m_icon)
        m_icon->runAction(engine::ScaleTo::create(pressSeconds, pressedScale * m_iconScale));
    else
        runAction(engine::ScaleTo::create(pressSeconds, pressedScale));
}

void KitchenCookingSequenceCell::productUnselectAction()
{
    constexpr float hold = 0.1f;
    engine::Node* const pressed = m_icon ? static_cast<engine::Node*>(m_icon.get()) : this;
    pressed->runAction(Sequence::create(
        {engine::Delay::create(hold), engine::ScaleTo::create(pressSeconds, m_icon ? m_iconScale : 1)}));
}

// Coming and going

void KitchenCookingSequenceCell::appear()
{
    constexpr float period = 0.3f;
    const engine::Point way(0, kitchen::scaled(25));
    m_tab->setOpacity(0);
    m_tab->setPosition(m_tab->getPosition() - way);
    m_tab->runAction(engine::Parallel::create(
        {engine::FadeIn::create(fadeSeconds),
         engine::Ease::create(engine::MoveBy::create(fadeSeconds, way), engine::Curve::ElasticInOut, period)}));
    childrenAppearAction();
}

void KitchenCookingSequenceCell::disappear()
{
    setEnabled(false);
    m_tab->runAction(engine::Parallel::create(
        {engine::FadeOut::create(fadeSeconds), engine::MoveBy::create(fadeSeconds, {0, -kitchen::scaled(25)})}));
    childrenDisappearAction();
}

void KitchenCookingSequenceCell::childrenAppearAction()
{
    for (engine::Object* const child : *m_tab->getChildren())
        if (auto* const sprite = dynamic_cast<Sprite*>(child))
            childAppearAction(sprite);
}

void KitchenCookingSequenceCell::childrenDisappearAction()
{
    for (engine::Object* const child : *m_tab->getChildren())
        if (auto* const sprite = dynamic_cast<Sprite*>(child))
            childDisappearAction(sprite);
    // The tab goes also when its picture hasn't come yet.
    runAction(Sequence::create({engine::Delay::create(waitSeconds + fadeSeconds),
                                engine::CallFunction::create({this, &KitchenCookingSequenceCell::removeBGPanel})}));
}

void KitchenCookingSequenceCell::childAppearAction(Sprite* sprite)
{
    sprite->setOpacity(0);
    sprite->runAction(engine::FadeIn::create(fadeSeconds));
}

void KitchenCookingSequenceCell::childDisappearAction(Sprite* sprite)
{
    sprite->setPosition(sprite->getPosition() + engine::Point(0, kitchen::scaled(150)));
    sprite->runAction(Sequence::create({engine::Delay::create(waitSeconds), engine::FadeOut::create(fadeSeconds)}));
}

void KitchenCookingSequenceCell::removeBGPanel()
{
    removeFromParent();
}
