/*
 * Keeps a failure's category and code in fields and its message among the named entries, and
 * writes them out for event details or logs. As the message is an ordinary entry, reset() drops it
 * by clearing the collection.
 */
#include "Library/Debugging/CError.h"

#include "Library/Debugging/LogTypes.h"

#include <sstream>

namespace Zentik
{
namespace
{
std::string describeCategory(int category)
{
    const char* const name = LogCategory::getName(category);
    // A category without a name appears as its number: 4 gives "Network", 100 gives "100".
    return name ? name : std::to_string(category);
}
}

void CError::writeUserInfo(CNameValueCollection* details)
{
    if (!details)
        return;
    details->addEntry("category", describeCategory(m_category).c_str());
    details->addInt32("error_code", m_errorCode);
    // An entry is added only when the details have no value under its name, so what is already
    // there stays.
    for (const auto& [name, value] : getMap())
        if (!details->getValue(name.c_str()))
            details->addEntry(name.c_str(), value.c_str());
}

void CError::set(int category, int code, const char* message)
{
    m_category = category;
    m_errorCode = code;
    setMessage(message);
}

void CError::setMessage(const char* message)
{
    addEntry("message", message);
}

const char* CError::getMessage() const
{
    const char* const message = getValue("message");
    return message ? message : "";
}

void CError::reset()
{
    m_errorCode = 0;
    m_category = 0;
    clear();
}

void CError::writeTo(std::stringstream& out) const
{
    out << " { ErrorCode: " << m_errorCode << ", Category: " << describeCategory(m_category) << ", ";
    for (const auto& [name, value] : getMap())
        out << name << '=' << value << ", ";
    out << '}';
}
}
