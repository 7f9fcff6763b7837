/*
 * Keeps the identifier beside the defaults it is stored in; the constructor does the loading and
 * saving, and the getters only read.
 */
#pragma once

#include "Framework/Context/CBaseContext.h"

#include <string>

namespace engine
{
class UserDefaults;
}

namespace Zentik
{
/// The stored user defaults, and the identifier of this installation.
class CUserContext : public CBaseContext
{
public:
    CUserContext();

    virtual void toString(std::string& text) const { text = m_uuid; }

    virtual engine::UserDefaults* getUserDefault() const { return m_userDefault; }
    virtual const std::string& getUUID() const { return m_uuid; }

private:
    // Must stay declared before m_uuid, whose initialiser reads through it.
    engine::UserDefaults* m_userDefault;
    std::string m_uuid;
};
}
