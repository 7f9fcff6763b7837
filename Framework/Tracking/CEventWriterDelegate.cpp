/*
 * Adds the details that go with each metric to the collection that the event writer passes in: who
 * plays, on which device and system, and in which version and language of the game. The values are
 * read from the engine's contexts anew on each call, so a changed language shows up in the next
 * metric.
 */
#include "Framework/Tracking/CEventWriterDelegate.h"

#include "Engine/Platform/Log.h"
#include "Framework/Context/CAppContext.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Library/Util/CNameValueCollection.h"

namespace Zentik
{
void CEventWriterDelegate::writeCommonContext(CNameValueCollection* details)
{
    // Checked before the engine is touched; a null collection is reported and nothing is written.
    if (!details)
    {
        engine::reportAssertion("Framework/Tracking/CEventWriterDelegate", "writeCommonContext", __LINE__);
        return;
    }
    CEngine& engine = *getEngine();
    const CDeviceContext& device = *engine.getDeviceContext();
    details->addEntry("uuid", engine.getUserContext()->getUUID().c_str());
    details->addEntry("platform", device.getPlatformName().c_str());
    details->addEntry("device_model", device.getDeviceModel().c_str());
    details->addEntry("os_version", device.getOSVersion().c_str());
    details->addEntry("os_language", device.getOSLanguage().c_str());
    details->addEntry("app_version", engine.getAppContext()->getAppMajorVersion().c_str());
    details->addEntry("app_language", engine.getLocalizationManager()->getCurrentLanguage().c_str());
}
}
