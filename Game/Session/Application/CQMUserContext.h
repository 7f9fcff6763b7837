#pragma once

#include "Framework/Context/CUserContext.h"

/// The player's ids and session, and the version that was last started.
class CQMUserContext : public Zentik::CUserContext
{
public:
    /// Set at the start; the load steps then copy what is packaged with the application into the cache.
    virtual bool getNeedCopyLocalResource() const { return m_needCopyLocalResource; }
    virtual void setNeedCopyLocalResource(bool needed) { m_needCopyLocalResource = needed; }
    virtual bool getNeedCopyLocalScripts() const { return m_needCopyLocalScripts; }
    virtual void setNeedCopyLocalScripts(bool needed) { m_needCopyLocalScripts = needed; }

    /// The player's id in the social network. Whoever learns it writes it here.
    std::string& getSNSID() { return m_snsId; }
    const std::string& getLoginSession() const { return m_loginSession; }
    /// False, and the old one stays, for null.
    bool setLoginSession(const char* session);

    /// The version of the application that was last started on this device; empty before the first start.
    std::string getVersion();
    void setVersion(const std::string& version);

private:
    bool m_needCopyLocalResource = false;
    bool m_needCopyLocalScripts = false;
    std::string m_snsId;
    std::string m_loginSession;
    std::string m_localVersion;
};
