#include "Framework/Resourcing/CResourceWebRequest.h"

#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Resourcing/ResourceDownloadUserData.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Files/CZipUnziper.h"
#include "Library/Files/MoveItems.h"
#include "Library/Files/Path.h"
#include "Library/Util/Md5.h"

#include <atomic>
#include <cstdio>
#include <filesystem>
#include <strings.h>

namespace fs = std::filesystem;

namespace Zentik
{
namespace
{
constexpr uint8_t downloadPriority = 3;
constexpr int notStored = 1021623; ///< what the client reports when there is no room for what arrives

bool isScript(const fs::path& path)
{
    return strcasecmp(path.extension().c_str(), ".lua") == 0;
}

/// Also true for a folder that can't be read.
bool mayHoldScripts(const std::string& folder)
{
    std::error_code error;
    fs::recursive_directory_iterator file(folder, error);
    for (; !error && file != fs::recursive_directory_iterator(); file.increment(error))
        if (isScript(file->path()))
            return true;
    return bool(error);
}

/// Puts what was unpacked into the folder that holds the path. The path itself comes last, for it tells whether the
/// resource is there. It waits at its own place until then.
bool fillFolderAround(const std::string& path, const std::string& content, const std::string& own)
{
    const std::string folder = parentFolder(path);
    const bool isComing = std::rename((content + path.substr(folder.size())).c_str(), own.c_str()) == 0;
    if (!mergeItem(content, folder))
        return false;
    if (isComing)
        return replaceItem(own, path);
    std::error_code error;
    fs::remove_all(path, error);
    return !error;
}
}

/// What has come so far, in a file of its own, and later what was unpacked from it.
struct CResourceWebRequest::Arrival
{
    Arrival()
    {
        static std::atomic<unsigned> count{0};
        const std::string folder = getEngine()->getResourceManager()->getArrivalsFolder();
        path = folder + "/" + std::to_string(++count);
        file = std::fopen(path.c_str(), "wb");
        if (file)
            return;
        std::error_code error;
        fs::create_directories(folder, error);
        file = std::fopen(path.c_str(), "wb");
    }
    ~Arrival()
    {
        close();
        std::error_code error;
        for (const std::string& left : {path, content(), own()})
            fs::remove_all(left, error);
    }

    bool add(std::string_view bytes)
    {
        digest.add(bytes);
        return file && std::fwrite(bytes.data(), 1, bytes.size(), file) == bytes.size();
    }
    bool close() { return file && std::fclose(std::exchange(file, nullptr)) == 0; }

    std::string content() const { return path + ".content"; }
    std::string own() const { return path + ".own"; }

    std::string path;
    std::FILE* file;
    Md5 digest;
};

CResourceWebRequest::CResourceWebRequest()
{
    setPriority(downloadPriority);
    setRequestType("resource_download");
}

CResourceWebRequest::~CResourceWebRequest()
{
    takeDownload();
}

ResourceDownloadUserData* CResourceWebRequest::getDownload() const
{
    return static_cast<ResourceDownloadUserData*>(getUserData());
}

void CResourceWebRequest::setDownload(std::unique_ptr<ResourceDownloadUserData> download)
{
    takeDownload();
    setUserData(download.release());
}

std::unique_ptr<ResourceDownloadUserData> CResourceWebRequest::takeDownload()
{
    std::unique_ptr<ResourceDownloadUserData> download(getDownload());
    setUserData(nullptr);
    return download;
}

bool CResourceWebRequest::canRetry()
{
    return getRetriedCount() < getRetryCount();
}

void CResourceWebRequest::endRetry()
{
    setRetriedCount(getRetriedCount() + 1);
}

void CResourceWebRequest::logToRUM()
{
    getEngine()->getResourceManager()->onLogDownloadRequestToRUM(this);
}

// What arrives

CResourceWebRequest::Arrival& CResourceWebRequest::arrival()
{
    if (!m_arrival)
        m_arrival = std::make_unique<Arrival>();
    return *m_arrival;
}

bool CResourceWebRequest::receive(const char* bytes, size_t length)
{
    m_responseSize += length;
    return arrival().add({bytes, length});
}

void CResourceWebRequest::dropResponse()
{
    m_arrival.reset();
    m_responseSize = 0;
}

void CResourceWebRequest::postSuccess()
{
    m_writeSucceeded = false;
    const std::string digest = arrival().digest.finish();
    const CRemoteResource* const resource = getWantedResource();
    m_isVouchedFor = resource && !resource->getMD5().empty() && resource->getMD5() == digest;
    if (isIntact(digest))
    {
        addPictureExtension();
        m_writeSucceeded = m_arrival->close() && store();
        if (!m_writeSucceeded)
            setError(LogCategory::Resource, notStored, ("Can't store " + m_savePath).c_str());
    }
    else
        setRetryFlag(true);
    m_arrival.reset();
}

bool CResourceWebRequest::isIntact(const std::string& digest)
{
    const CRemoteResource* const resource = getWantedResource();
    if (!resource || !getEngine()->getResourceManager()->getCheckIntegrity())
        return true;
    const std::string& expected = resource->getMD5();
    const bool isUnknown = expected.empty() && (!resource->getCheckMd5() || !m_responseSize);
    if (isUnknown || digest == expected)
        return true;

    const std::string message = "File " + std::string(resource->getRemotePath()) + ", MD5 mismatch, downloaded[" +
                                digest + "], while expected[" + expected + "]";
    setError(LogCategory::Resource, 0, message.c_str());
    return false;
}

void CResourceWebRequest::addPictureExtension()
{
    const std::string type = getContentType().substr(0, getContentType().find_first_of("; "));
    const bool hasExtension = m_savePath.find('.', m_savePath.rfind('/') + 1) != m_savePath.npos;
    if (hasExtension || type.find("image") == type.npos)
        return;
    const std::string kind = type.substr(type.rfind('/') + 1);
    m_savePath += "." + (kind == "jpeg" ? "jpg" : kind);
}

bool CResourceWebRequest::store()
{
    const CResourceManager* const manager = getEngine()->getResourceManager();
    const CRemoteResource* const resource = getWantedResource();
    const ResourceType type = resource ? resource->getResourceType() : ResourceTypeFile;
    if (type == ResourceTypeFile || type == ResourceTypeUrl)
        return manager->isPlaceForFiles(m_savePath) && (m_isVouchedFor || !isScript(m_savePath)) &&
               replaceItem(m_arrival->path, m_savePath);

    std::string path;
    manager->getFullLocalPath(resource, path);
    const std::string content = m_arrival->content();
    std::error_code error;
    fs::create_directory(content, error);
    const bool isKept = type == ResourceTypeKeptZip;
    if (path.empty() ||
        !CZipUnziper::extractZipFile(m_arrival->path.c_str(), content.c_str(),
                                     isKept ? std::vector<std::string>() : resource->getZipMembers(), false))
        return false;
    if (!m_isVouchedFor && mayHoldScripts(content))
        return false;
    if (isKept)
        return mergeItem(content, parentFolder(path)) && replaceItem(m_arrival->path, path);
    return resource->getLocalAsFullPath() ? replaceItem(content, path)
                                          : fillFolderAround(path, content, m_arrival->own());
}

const CRemoteResource* CResourceWebRequest::getWantedResource() const
{
    return getDownload() ? getDownload()->getWantedResource() : nullptr;
}
}
