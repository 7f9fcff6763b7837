/*
 * Gives the console's layers one shared place to ask whether the console is allowed and which
 * log-in the support page gets. The constructor sets defaults through clear(), and parseConfig()
 * then lays the server's values over them.
 */
#pragma once

#include "Library/Util/CSingleton.h"

#include <string>

namespace Zentik
{
class IDataObject;
}

/// Keeps the log-in for the server's support page.
class CConsoleController : public Zentik::CSingleton<CConsoleController>
{
public:
    CConsoleController();
    virtual ~CConsoleController() = default;

    /// Whether the server allows the console.
    virtual bool getEnabled() const { return m_isEnabled; }
    virtual void setEnabled(bool enabled) { m_isEnabled = enabled; }
    virtual const std::string& getUserName() const { return m_userName; }
    virtual void setUserName(const std::string& name) { m_userName = name; }
    virtual const std::string& getPassword() const { return m_password; }
    virtual void setPassword(const std::string& password) { m_password = password; }

    void clear();
    // Ignores null and anything but a dictionary. Call clear() first to drop earlier values.
    void parseConfig(Zentik::IDataObject* data);
    /// Nothing shows.
    bool showConsoleLayer() { return false; }

private:
    bool m_isEnabled = false;
    std::string m_userName;
    std::string m_password;
};
