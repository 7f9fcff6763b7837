/*
 * Gives the kitchen's panels short ways to the shared controller, config and data, and changes the
 * pictures they show. A change takes two steps: requestIcon hides the old picture and asks for a
 * path, and replaceIcon puts the picture in once there is one. Between them the holder shows a
 * spinner.
 */
#include "Game/Houses/Kitchen/KitchenPanels.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"

namespace kitchen
{
KitchenController& controller()
{
    return *controllers()->getKitchenController();
}

KitchenConfig& config()
{
    return GlobalData::instance()->getConfigData()->getKitchenConfig();
}

KitchenData& data()
{
    return *GlobalData::instance()->getKitchenData();
}

float scaled(float length)
{
    return getApp()->getGraphicsContext()->adjustedScale(length);
}
}

const char* requestIcon(engine::Node* holder, const engine::Weak<engine::Sprite>& oldIcon, int itemId, bool seedIcon)
{
    // Hidden but not removed: the weak reference still finds it when replaceIcon takes it away.
    if (oldIcon)
        oldIcon->setVisible(false);
    // Clears the spinner of an earlier request, so that repeated requests don't pile them up.
    FX::delWaittingAnimation(holder);
    constexpr int priority = 3;
    const char* const path =
        getApp()->getResourceManager()->loadResourceForItemIcon(itemId, seedIcon, "item", priority);
    const engine::Size& size = holder->getContentSize();
    if (!path)
        FX::addWaittingAnimation(holder, 0.5f * size.width, 0.6f * size.height);
    return path;
}

engine::Sprite* replaceIcon(engine::Node* holder, engine::Weak<engine::Sprite>& icon, const char* path)
{
    FX::delWaittingAnimation(holder);
    if (icon)
        icon->removeFromParent();
    engine::Sprite* const fresh = path ? engine::Sprite::create(path) : nullptr;
    // Set even when nothing was loaded, so that the caller's reference doesn't go on naming the
    // removed picture.
    icon = fresh;
    if (!fresh)
        return nullptr;
    const engine::Size& size = holder->getContentSize();
    fresh->setPosition(size.width / 2, size.height / 2);
    holder->addChild(fresh);
    return fresh;
}
