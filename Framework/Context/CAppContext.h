/*
 * Holds strings that the constructor fills and that have no setters, so the references from the
 * getters keep the same text for the life of the object.
 */
#pragma once

#include "Framework/Context/CBaseContext.h"

#include <string>

namespace Zentik
{
/// Name, versions and folders of the application.
class CAppContext : public CBaseContext
{
public:
    CAppContext();

    // Replaces what text held, and gives the name alone.
    virtual void toString(std::string& text) const { text = m_appName; }

    virtual const std::string& getAppMajorVersion() const { return m_majorVersion; }
    virtual const std::string& getAppVersion() const { return m_version; }
    virtual const std::string& getAppName() const { return m_appName; }
    virtual const std::string& getAppPath() const { return m_appPath; }
    virtual const std::string& getCachePath() const { return m_cachePath; }

private:
    std::string m_majorVersion;
    std::string m_version;
    std::string m_appName;
    std::string m_appPath;
    std::string m_cachePath;
};
}
