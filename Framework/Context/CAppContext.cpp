/*
 * Copies the application's facts once, at construction, so later changes in the application do not
 * show here.
 */
#include "Framework/Context/CAppContext.h"

#include "Framework/Engine/CEngine.h"
#include "Library/Platform/IApplication.h"

namespace Zentik
{
CAppContext::CAppContext()
{
    IApplication* const application = getEngine()->getApplication();
    // Without an application all the strings stay empty.
    if (!application)
        return;
    m_appName = application->getAppName();
    m_majorVersion = application->getMajorVersion();
    m_version = application->getVersion();
    m_appPath = application->getAppPath();
    m_cachePath = application->getCachePath();
}
}
