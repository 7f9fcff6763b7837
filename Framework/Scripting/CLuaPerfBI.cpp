/*
 * Logs a start with the script service on construction and the matching stop on destruction, which
 * is left out once clear() has emptied the two texts.
 */
#include "Framework/Scripting/CLuaPerfBI.h"

#include "Framework/Engine/CEngine.h"
#include "Framework/Scripting/CLuaService.h"

namespace Zentik
{
CLuaPerfBI::CLuaPerfBI(const char* name, const char* step, bool) : m_name(name ? name : ""), m_step(step ? step : "")
{
    if (name && step)
        getEngine()->getLuaService()->logPerfStart(name, step);
}

CLuaPerfBI::~CLuaPerfBI()
{
    if (!m_name.empty() && !m_step.empty())
        getEngine()->getLuaService()->logPerfStop(m_name.c_str(), m_step.c_str());
}

void CLuaPerfBI::clear()
{
    m_name.clear();
    m_step.clear();
}
}
