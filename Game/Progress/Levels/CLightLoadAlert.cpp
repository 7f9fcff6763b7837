/*
 * Tells the player that resources have to load and starts the light load once OK is pressed.
 */
#include "Game/Progress/Levels/CLightLoadAlert.h"

#include "Framework/Localization/Localized.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

CLightLoadAlert* CLightLoadAlert::create()
{
    // Nobody owns the new alert yet, so it has to be shown before the autorelease pool drains.
    return engine::autoreleased(new CLightLoadAlert);
}

/// The window retains it.
void CLightLoadAlert::show()
{
    QMAlertWindow::Show(0, Zentik::localized("loading_resource_level7"), this, "OK");
}

void CLightLoadAlert::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    if (index == AlertButtonOk)
        getApp()->startLightLoad(false);
}
