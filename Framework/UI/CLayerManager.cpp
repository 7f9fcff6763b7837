/*
 * Keeps two maps by layer name, one with tags and one with optional collision sizes. Tags come
 * from a counter that only rises, so the highest registered tag marks the layer opened last and no
 * extra stack is needed. Searches by tag first go back to the name, which then leads to the size.
 * Names must not be null, since they are turned into std::string keys.
 */
#include "Framework/UI/CLayerManager.h"

#include "Engine/Platform/Log.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/Logging.h"
#include "Library/Global/CLibraryGlobal.h"

#include <algorithm>

namespace Zentik
{
int CLayerManager::registerLayer(const char* name, bool hasCollisionSize, const engine::Size& collisionSize)
{
    if (hasLayer(name))
        engine::reportAssertion("Framework/UI/CLayerManager", __func__, __LINE__, name);
    if (hasCollisionSize)
        m_collisionSizes.emplace(name, collisionSize);
    // The counter is raised before use, so the first layer gets 901.
    m_tags.emplace(name, ++m_lastTag);

    if (Logger* const logger = getLibraryGlobal()->getDefaultLogger())
        logger->writeFormatLog(LogInfo, LogCategory::GameScene, "[CLayerManager::registerLayer  = %s]", name);
    if (CCrashHandler* const reporter = getLibraryGlobal()->getCrashHandler())
        reporter->reportCrashDebugMessage(0, "[CLayerManager::registerLayer tag = %s]", name);
    return m_lastTag;
}

int CLayerManager::unregisterLayer(const char* name)
{
    constexpr const char* message = "[CLayerManager::unregisterLayer  = %s. ret= %d]";
    // Done before the tag is looked up, so that a size also goes when its name has no tag.
    m_collisionSizes.erase(name);
    const int tag = findLayerTag(name);
    if (tag == noTag)
    {
        if (Logger* const logger = getLibraryGlobal()->getDefaultLogger())
            logger->writeFormatLog(LogInfo, LogCategory::GameScene, message, name, tag);
        return noTag;
    }
    // The tag was read beforehand, because the report and the answer need it after the entry is
    // gone.
    if (CCrashHandler* const reporter = getLibraryGlobal()->getCrashHandler())
        reporter->reportCrashDebugMessage(0, message, name, tag);
    m_tags.erase(name);
    return tag;
}

void CLayerManager::unregisterAllLayer()
{
    // The counter keeps its value, so tags handed out earlier are not given to new layers.
    m_tags.clear();
}

bool CLayerManager::hasLayer(const char* name) const
{
    return m_tags.count(name);
}

int CLayerManager::findLayerTag(const char* name) const
{
    const auto found = m_tags.find(name);
    return found == m_tags.end() ? noTag : found->second;
}

const char* CLayerManager::findLayerIdByTag(int tag) const
{
    // The map is sorted by name, so finding a tag means walking through the entries. The text
    // answered belongs to the map's key and becomes invalid once that layer is removed.
    const auto found =
        std::find_if(m_tags.begin(), m_tags.end(), [tag](const auto& entry) { return entry.second == tag; });
    return found == m_tags.end() ? nullptr : found->first.c_str();
}

const engine::Size* CLayerManager::findCollisionSizeByTag(int tag) const
{
    const char* const name = findLayerIdByTag(tag);
    // An unknown tag gives a null name, which must not reach find, as it would be made into a
    // std::string.
    const auto found = name ? m_collisionSizes.find(name) : m_collisionSizes.end();
    return found == m_collisionSizes.end() ? nullptr : &found->second;
}

int CLayerManager::findCurrentLayer(bool remove)
{
    const auto last = std::max_element(m_tags.begin(), m_tags.end(),
                                       [](const auto& a, const auto& b) { return a.second < b.second; });
    if (last == m_tags.end())
        return noTag;
    // Copied first, since erasing the entry invalidates the iterator. With 901, 902 and 903
    // registered, removing answers 903, and the next call answers 902.
    const int tag = last->second;
    if (remove)
        m_tags.erase(last);
    return tag;
}
}
