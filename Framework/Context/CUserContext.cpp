/*
 * Takes the installation's identifier from the user defaults, or on a first start gets one from
 * the factory's service and stores it for later starts.
 */
#include "Framework/Context/CUserContext.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Context/IUUIDService.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Engine/CFrameworkObjectFactory.h"

#include <memory>

namespace Zentik
{
namespace
{
constexpr const char* uuidKey = "MEADOWRUN_UUID";
}

CUserContext::CUserContext()
    : m_userDefault(engine::UserDefaults::instance()), m_uuid(m_userDefault->getString(uuidKey))
{
    CFrameworkObjectFactory* const factory = getEngine()->getFrameworkFactory();
    // A stored identifier is never replaced. If the service leaves it empty, the next start asks
    // again.
    if (!m_uuid.empty() || !factory)
        return;
    const std::unique_ptr<IUUIDService> service(factory->createUUIDService());
    service->retrieveUUID(m_uuid);
    m_userDefault->setString(uuidKey, m_uuid);
    m_userDefault->flush();
}
}
