#include "Framework/Resourcing/CResourceWebRequest.h"

#include "Engine/Files/Files.h"
#include "Engine/Render/PictureSize.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/ArrivedPackage.h"
#include "Framework/Resourcing/CResourceDownloadTask.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Resourcing/ResourceDownloadUserData.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Files/MoveItems.h"
#include "Library/Files/Path.h"
#include "Library/Net/HTTP/HttpError.h"
#include "Library/Util/Md5.h"

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <filesystem>
#include <strings.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace Zentik
{
namespace
{
constexpr uint8_t downloadPriority = 3;

// Of foreign pictures. Players choose their own: one without an end would fill the phone, and a small file can hold a
// picture that takes all of its memory.
constexpr size_t longestPicture = 16 << 20; ///< bytes
constexpr uint32_t longestSide = 2048;      ///< pixels

bool isScript(const fs::path& path)
{
    return strcasecmp(path.extension().c_str(), ".lua") == 0;
}

/// Version tables hold the digests of scripts, and notes name packages that the next start stores without a look.
bool vouchesForScripts(const fs::path& path)
{
    return path.filename() == "resource.json" || path.extension() == ".note";
}

/// Also true for a folder that can't be read.
bool mayBringScripts(const std::string& folder, bool joinsOthers)
{
    std::error_code error;
    fs::recursive_directory_iterator file(folder, error);
    for (; !error && file != fs::recursive_directory_iterator(); file.increment(error))
        if (isScript(file->path()) || (joinsOthers && vouchesForScripts(file->path())))
            return true;
    return bool(error);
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
        ArrivedPackage{path, {}, {}}.clear();
    }

    bool add(std::string_view bytes)
    {
        const size_t begin = firstLetter ? bytes.npos : bytes.find_first_not_of(" \t\r\n\xEF\xBB\xBF");
        if (begin != bytes.npos)
            firstLetter = bytes[begin];
        digest.add(bytes);
        return file && std::fwrite(bytes.data(), 1, bytes.size(), file) == bytes.size();
    }
    /// Also lets it survive a power cut.
    bool finish() { return file && std::fflush(file) == 0 && fsync(fileno(file)) == 0 && close(); }
    bool close() { return file && std::fclose(std::exchange(file, nullptr)) == 0; }
    /// When it is finished.
    bool isTooLargeToShow() const
    {
        std::string bytes;
        engine::Files::read(path, bytes);
        const std::optional<engine::PictureSize> size = engine::readPictureSize(bytes);
        return size && std::max(size->width, size->height) > longestSide;
    }

    std::string path;
    std::FILE* file;
    char firstLetter = 0; ///< after blanks
    Md5 digest;
};

CResourceWebRequest::CResourceWebRequest()
{
    setPriority(downloadPriority);
    setRequestType("resource_download");
}

CResourceWebRequest::~CResourceWebRequest() = default;

void CResourceWebRequest::setDownload(std::unique_ptr<ResourceDownloadUserData> download)
{
    m_download = std::move(download);
}

std::unique_ptr<ResourceDownloadUserData> CResourceWebRequest::takeDownload()
{
    return std::move(m_download);
}

QMHttpTask* CResourceWebRequest::createTask(bool async)
{
    return new CResourceDownloadTask(this, async);
}

bool CResourceWebRequest::canRetry()
{
    return getRetriedCount() - m_lastUsefulRetry < getRetryCount();
}

/// The version table vouches for what comes in pieces. What only has a URL may have changed meanwhile.
void CResourceWebRequest::preRetry()
{
    if (isForeignPicture())
        dropResponse();
}

// The monitoring hears of all downloads that needed more than one attempt, and of those that failed.

void CResourceWebRequest::onRetrySuccess()
{
    m_extraInfo = describe() + " downloaded successfully after " + std::to_string(getRetriedCount()) + " times retry";
}

void CResourceWebRequest::logToRUM()
{
    if (getRetryFlag())
        m_extraInfo = describe() + " download failed after " + std::to_string(getRetriedCount() + 1) + " time(s) retry";
    getEngine()->getResourceManager()->onLogDownloadRequestToRUM(this);
}

std::string CResourceWebRequest::describe() const
{
    const CRemoteResource* const resource = getWantedResource();
    return resource ? resource->getRemotePath() : "Unknown file";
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
    if (isForeignPicture())
    {
        if (m_responseSize > longestPicture)
        {
            onRefused();
            return false;
        }
    }
    else if (m_responseSize > m_longestResponse)
    {
        m_longestResponse = m_responseSize;
        m_lastUsefulRetry = getRetriedCount();
    }
    if (arrival().add({bytes, length}))
        return true;
    // On a full disk a part of it is missing now, and the next attempt must not go on behind the gap.
    dropResponse();
    return false;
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
    const bool isWritten = m_arrival->finish();
    if (isIntact(digest) && isUsable())
    {
        addPictureExtension();
        m_writeSucceeded = isWritten && store();
        if (!m_writeSucceeded)
            setError(LogCategory::Resource, Zentik::HttpError::NotStored, ("Can't store " + m_savePath).c_str());
    }
    else
    {
        setRetryFlag(true);
        m_responseSize = 0; // the next attempt begins anew
    }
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

bool CResourceWebRequest::isForeignPicture() const
{
    const CRemoteResource* const resource = getWantedResource();
    return !resource || resource->getResourceType() == ResourceTypeUrl;
}

/// Some networks answer everything with a page of their own until the player has logged in there, and some servers in
/// trouble with nothing. Kept in place of a foreign picture, it would never be asked for again.
bool CResourceWebRequest::isUsable()
{
    if (!isForeignPicture())
        return true;
    const char* fault = nullptr;
    if (!m_responseSize)
        fault = "Nothing came for ";
    else if (m_arrival->firstLetter == '<' && getContentType().starts_with("text/html"))
        fault = "A page came in place of ";
    else if (m_arrival->isTooLargeToShow())
    {
        fault = "Too large to be shown: ";
        onRefused();
    }
    if (fault)
        setError(LogCategory::Resource, 0, (fault + m_savePath).c_str());
    return !fault;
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
        return manager->isPlaceForFiles(m_savePath) &&
               (m_isVouchedFor || (!isScript(m_savePath) && !vouchesForScripts(m_savePath))) &&
               replaceItem(m_arrival->path, m_savePath);

    ArrivedPackage package{m_arrival->path, {}, {}, type == ResourceTypeKeptZip};
    manager->getFullLocalPath(resource, package.place);
    if (!package.keepsArchive)
        package.members = resource->getZipMembers();
    const bool isOneFolder = !package.keepsArchive && resource->getLocalAsFullPath();
    if (package.place.empty() || !package.unpack() ||
        (!m_isVouchedFor && mayBringScripts(package.getContent(), !isOneFolder)))
        return false;
    return isOneFolder ? replaceItem(package.getContent(), package.place) : package.store();
}

const CRemoteResource* CResourceWebRequest::getWantedResource() const
{
    return m_download ? m_download->getWantedResource() : nullptr;
}
}
