/*
 * Keeps the last started version in memory, reads it from the user defaults when first needed, and
 * writes it back at once when it changes.
 */
#include "Game/Session/Application/CQMUserContext.h"

#include "Engine/Files/UserDefaults.h"
#include "Library/Util/Text.h"

namespace
{
constexpr const char* versionKey = "QMS_LOCAL_VERSION";
}

bool CQMUserContext::setLoginSession(const char* session)
{
    return Zentik::assignUnlessNull(m_loginSession, session);
}

std::string CQMUserContext::getVersion()
{
    if (m_localVersion.empty())
        m_localVersion = getUserDefault()->getString(versionKey);
    return m_localVersion;
}

void CQMUserContext::setVersion(const std::string& version)
{
    // Compared with the copy in memory, which stays empty until getVersion has read the stored
    // one.
    if (version == m_localVersion)
        return;
    m_localVersion = version;
    getUserDefault()->setString(versionKey, version);
    getUserDefault()->flush();
}
