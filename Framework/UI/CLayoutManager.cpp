/*
 * Loads interface layouts by file name through one of two readers. Property-list layouts go to
 * PanelCCBReader while the texture manager's current directory is switched for the duration of the
 * load. Binary layouts share one helper, which configures a fresh LayoutReader; the two public
 * methods for them differ only in whether the cache may be used.
 */
#include "Framework/UI/CLayoutManager.h"

#include "Engine/Layout/LayoutReader.h"
#include "Engine/Platform/Log.h"
#include "Engine/Scene/Node.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/PanelCCBReader.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Util/CStringHelper.h"

namespace Zentik
{
namespace
{
bool isMissing(const char* file, const char* function, int line)
{
    // Null is reported as a caller's mistake, whereas an empty name is turned away silently.
    if (!file)
        engine::reportAssertion("Framework/UI/CLayoutManager", function, line);
    return CStringHelper::isNullOrEmpty(file);
}

engine::Node* load(const char* file, engine::Object* owner, engine::AnimationManager** manager, bool adjust,
                   bool useCache, int line)
{
    // Cleared before the first way out, so that a caller never finds an old pointer there after a
    // failed check.
    if (manager)
        *manager = nullptr;
    // The function name reported is that of this helper, so the line passed in is what tells which
    // public method was called.
    if (isMissing(file, __func__, line))
        return nullptr;
    const CPerfEnterExit scope("CLayoutManager::loadCCBILayout: %s", file);
    engine::LayoutReader* const reader = engine::LayoutReader::create();
    reader->setAdjust(adjust);
    reader->setUseCache(useCache);
    return reader->read(file, owner, manager);
}

/// Sheets without a folder of their own lie in this one as long as it lives. Layouts may load others.
class TextureFolder
{
public:
    explicit TextureFolder(const char* folder)
        : m_textures(getEngine()->getTextureManager()), m_former(m_textures->getCurrentDirectory())
    {
        m_textures->setCurrentDirectory(folder);
    }
    // The destructor restores the folder on every way out of the scope. When loads are nested, the
    // inner one restores the outer one's folder first.
    ~TextureFolder() { m_textures->setCurrentDirectory(m_former); }
    // A copy would restore the former folder a second time, when its own scope ends.
    TextureFolder(const TextureFolder&) = delete;
    TextureFolder& operator=(const TextureFolder&) = delete;

private:
    // Has to stay declared before m_former, whose initialiser already uses it.
    CTextureManager* m_textures;
    const char* m_former;
};
}

engine::Node* CLayoutManager::loadCCBLayout(const char* file, const engine::MenuHandler& handler,
                                            const char* textureDirectory)
{
    if (isMissing(file, __func__, __LINE__))
        return nullptr;
    const CPerfEnterExit scope("CLayoutManager::loadCCBLayout: %s", file);
    // Needs a name: an unnamed temporary would be destroyed at the end of this line, before the
    // layout is read.
    const TextureFolder folder(textureDirectory);
    return PanelCCBReader::getInstance()->nodeGraphFromFile(file, handler);
}

engine::Node* CLayoutManager::loadCCBILayout(const char* file, engine::Object* owner,
                                             engine::AnimationManager** manager, bool adjust)
{
    return load(file, owner, manager, adjust, false, __LINE__);
}

engine::Node* CLayoutManager::loadCCBILayoutFromCache(const char* file, engine::Object* owner,
                                                      engine::AnimationManager** manager, bool adjust)
{
    // Only this method heeds setCacheOnOff; loadCCBILayout always passes false.
    return load(file, owner, manager, adjust, m_usesCache, __LINE__);
}
}
