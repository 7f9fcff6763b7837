#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Scene/Scene.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Tests/Support/Stage.h"

/// The buttons of an alert. The only one lies in the middle.
enum AlertItem
{
    AlertItemClose = 0,
    AlertItemOk = 12,
    AlertItemLeft = 13,
    AlertItemRight = 14
};

/// Where a button of the alert lies, or nothing for a hidden one.
inline engine::Point placeOf(const QMAlertWindow& alert, AlertItem button)
{
    constexpr int panel = 99;
    constexpr int menu = 10;
    const engine::Node* const item = alert.childByTag(panel)->childByTag(menu)->childByTag(button);
    const engine::Size size = item->getContentSize();
    return item->isVisible() ? item->convertToWorldSpace({size.width / 2, size.height / 2}) : engine::Point();
}

/// Presses a button of the first alert that shows.
inline void pressAlert(Stage& stage, AlertItem button = AlertItemOk)
{
    stage.run();
    for (engine::Object* const child : *stage.scene()->getChildren())
        if (const auto* const alert = dynamic_cast<const QMAlertWindow*>(child))
            return stage.tap(placeOf(*alert, button));
}
