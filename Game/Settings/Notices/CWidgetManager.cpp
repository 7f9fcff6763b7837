/*
 * Passes this manager to the platform's widget provider, or does nothing if there is none.
 */
#include "Game/Settings/Notices/CWidgetManager.h"

#include "Game/Session/Application/GameApplication.h"
#include "Library/Global/CIocContainer.h"

void CWidgetManager::update()
{
    if (auto* const provider = getApp()->getIocContainer()->getInstance<IAppWidgetProvider>())
        provider->updateWidget(this);
}
