#include "Engine/Script/ScriptClass.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Framework/Resourcing/CResourceManager.h"

using namespace engine;

namespace Zentik
{
namespace
{
const auto constants = ScriptGlobals("Resourcing")
                           .constant("ResourceTypeZip", ResourceTypeZip)
                           .constant("ResourceTypeNeighborZip", ResourceTypeNeighborZip)
                           .constant("ResourceTypeFile", ResourceTypeFile)
                           .constant("ResourceTypeUrl", ResourceTypeUrl)
                           .constant("ResourceTypeKeptZip", ResourceTypeKeptZip);

const auto resource = ScriptClass<CRemoteResource, Object>("Resourcing", "CRemoteResource")
                          .method("getRemotePath", &CRemoteResource::getRemotePath)
                          .method("getLocalPath", &CRemoteResource::getLocalPath)
                          .method("getRemoteVersion", &CRemoteResource::getRemoteVersion)
                          .method("getLocalVersion", &CRemoteResource::getLocalVersion)
                          .method("getFileSize", &CRemoteResource::getFileSize);

const auto batch = ScriptClass<CResourceDownloadCollection>("Resourcing", "CResourceDownloadCollection")
                       .method("addResource", &CResourceDownloadCollection::addResource)
                       .method("getTotalCount", &CResourceDownloadCollection::getTotalCount);

// A type without meaning would be taken for a package.
ResourceType toType(int type)
{
    return type >= ResourceTypeZip && type <= ResourceTypeKeptZip ? static_cast<ResourceType>(type) : ResourceTypeFile;
}

const auto manager =
    ScriptClass<CResourceManager>("Resourcing", "CResourceManager")
        .method("getRemoteResource",
                [](CResourceManager& self, const char* name, const char* localPath, int type, bool canBeIgnore)
                { return self.getRemoteResource(name, localPath, toType(type), canBeIgnore); })
        .method("isNeedDownload",
                [](CResourceManager& self, const CRemoteResource* wanted)
                {
                    std::string path;
                    return self.isNeedDownload(wanted, path);
                })
        .method("isInLocal", [](CResourceManager& self, const char* name) { return self.isInLocal(name); })
        .method("resolveResourcePath", [](CResourceManager& self, const char* folder, const char* file)
                { return self.resolveResourcePath(folder, file); })
        .method("resolveResourcePathForDevice", [](CResourceManager& self, const char* folder, const char* file)
                { return self.resolveResourcePathForDevice(folder, file); })
        .method("getResourceFolderForDevice", [](CResourceManager& self) { return self.getResourceFolderForDevice(); })
        .method("loadImage", &CResourceManager::loadImage)
        .method("saveLocalVersionInfo", [](CResourceManager& self) { self.saveLocalVersionInfo(); });
}
}
