/*
 * Places a check box above a producer's picture and finds it again by its tag, so the child node
 * is the only state and nothing has to be kept in step with it. Showing replaces the earlier box,
 * flipping looks it up, and refusing works on the box that sent the press.
 */
#include "Game/Objects/Machines/AutomationSwitch.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Goods/GiftBox/CCheckBox.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"

namespace
{
constexpr int switchTag = 44543;

CCheckBox* find(AreaBase* producer)
{
    // Null when no box is shown, which is what isShown() and flip() rely on.
    return dynamic_cast<CCheckBox*>(producer->childByTag(switchTag));
}
}

void AutomationSwitch::show(AreaBase* producer, bool isOn, const engine::MenuHandler& pressed)
{
    constexpr float above = 31;
    constexpr int zOrder = 100;
    // The picture is required because the box takes its place from it.
    if (producer->m_areaData->isUnderConstruction() || producer->getIsWildHungerEnabled() || !producer->m_baseSprite)
        return;
    getApp()->getTextureManager()->loadTextureSheet("panelui.plist");
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    const auto caption = [&font](const char* key)
    { return engine::Label::create(Zentik::localized(key), font.fontFile, static_cast<float>(font.size)); };
    auto* const box = engine::autoreleased(new CCheckBox("panelui_opopen.png", "panelui_opclose.png", producer, pressed,
                                                         isOn, caption("switch_on"), caption("switch_off")));
    const engine::Sprite* const picture = producer->m_baseSprite;
    // For a picture 80 high at y 10, the box stands at 10 + 40 + 31 = 81.
    box->setPosition(picture->getPosition() + engine::Point(0, picture->getContentSize().height / 2 + above));
    box->setScale(box->getScale() / getApp()->getGraphicsContext()->adjustedScale(1));
    // The old box must go before the new one comes, or two children would share the tag.
    hide(producer);
    producer->addChild(box, zOrder, switchTag);
}

void AutomationSwitch::hide(AreaBase* producer)
{
    producer->removeChildByTag(switchTag);
}

bool AutomationSwitch::isShown(AreaBase* producer)
{
    return find(producer);
}

void AutomationSwitch::flip(AreaBase* producer)
{
    if (CCheckBox* const box = find(producer))
        box->switchState();
}

void AutomationSwitch::refuse(AreaBase* producer, engine::Object* sender)
{
    // A sender that isn't a check box is ignored, but the player still reads the reason.
    if (auto* const box = dynamic_cast<CCheckBox*>(sender); box && box->isChecked())
        box->setChecked(false);
    const char* const reason = getApp()->getLocalizationManager()->getStringWithString(
        "Batch_production_exception_op", producer->m_areaData->getName().c_str());
    producer->showTextAnimation(reason, false, false);
}
