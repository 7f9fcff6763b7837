/*
 * Holds the console's switch and log-in, starting from built-in defaults that a configuration may
 * override entry by entry.
 */
#include "Game/Common/Console/CConsoleController.h"

#include "Framework/Serialize/IDataObject.h"

CConsoleController::CConsoleController()
{
    clear();
}

void CConsoleController::clear()
{
    m_isEnabled = false;
    m_userName = CONSOLE_USER;
    m_password = CONSOLE_PASSWORD;
}

void CConsoleController::parseConfig(Zentik::IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    // Without this check, a configuration that lacks the entry could change the switch.
    if (data->hasKey("enable"))
        m_isEnabled = data->tryGetBool("enable");
    // The present value serves as the fallback.
    m_userName = data->getString("user_name", m_userName.c_str());
    m_password = data->getString("pass", m_password.c_str());
}
