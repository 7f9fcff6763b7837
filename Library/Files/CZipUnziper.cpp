/*
 * Unpacks a zip archive entry by entry with minizip. extractAll walks the entries in their stored
 * order, and extractEntry reads the name, lets findPlace choose the target and then makes a folder
 * or writes a file. The public overloads all end in the one with members, where an empty list
 * means the whole archive. The first entry that fails ends the work; what was unpacked before it
 * stays on the disk, and so does the archive.
 */
#include "Library/Files/CZipUnziper.h"

#include "Library/Debugging/Logging.h"
#include "Library/Files/IFileManager.h"
#include "Library/Files/Path.h"
#include "Library/Global/CLibraryGlobal.h"

#include <algorithm>
#include <cstdio>
#include <fcntl.h>
#include <memory>
#include <unzip.h>

namespace Zentik
{
namespace
{
constexpr size_t longestName = 1023;
constexpr size_t blockSize = 8192;

struct CloseArchive
{
    void operator()(void* archive) const { unzClose(archive); }
};
using Archive = std::unique_ptr<void, CloseArchive>;

struct CloseFile
{
    void operator()(std::FILE* file) const { std::fclose(file); }
};
using File = std::unique_ptr<std::FILE, CloseFile>;

bool makeFolder(const std::string& path)
{
    return getLibraryGlobal()->getFileManager()->createDirectoryAtPath(path.c_str());
}

struct Entry
{
    std::string name;
    uint64_t size = 0;
};

/// False for a name that doesn't fit.
bool readEntry(unzFile archive, Entry& entry)
{
    unz_file_info64 info;
    char name[longestName + 1] = "";
    // A name of 1023 bytes still leaves room for the closing zero in the buffer of 1024. A longer
    // one would arrive cut, so it is refused.
    if (unzGetCurrentFileInfo64(archive, &info, name, sizeof(name), nullptr, 0, nullptr, 0) != UNZ_OK ||
        info.size_filename > longestName)
        return false;
    entry = {name, info.uncompressed_size};
    return true;
}

File create(const std::string& path)
{
    // Opening comes first and the parent folder is made only if that fails, so archives without
    // entries for their folders work too.
    if (std::FILE* const file = std::fopen(path.c_str(), "wb"))
        return File(file);
    return makeFolder(parentFolder(path)) ? File(std::fopen(path.c_str(), "wb")) : File();
}

bool copy(unzFile archive, uint64_t size, std::FILE* file)
{
    char block[blockSize];
    while (size)
    {
        // An entry of 20000 bytes arrives in blocks of at most 8192. A count of zero while bytes
        // are still due means that the entry ended early, and is a failure like a negative one.
        const int count = unzReadCurrentFile(archive, block, sizeof(block));
        if (count <= 0 || std::fwrite(block, 1, static_cast<size_t>(count), file) != static_cast<size_t>(count))
            return false;
        size -= static_cast<uint64_t>(count);
    }
    return true;
}

/// Left to itself, the system begins to write only after half a minute. The list that names the file as new is on the
/// disk by then, and a power cut would leave it beside an empty file.
bool beginWriting(std::FILE* file)
{
    if (std::fflush(file) != 0)
        return false;
    posix_fadvise(fileno(file), 0, 0, POSIX_FADV_DONTNEED); // writes first what it may then forget
    return true;
}

/// Closing tells whether the bytes were the right ones, and whether they all reached the disk.
bool extractFile(unzFile archive, uint64_t size, const std::string& path)
{
    if (unzOpenCurrentFile(archive) != UNZ_OK)
        return false;
    File file = create(path);
    const bool isCopied = file && copy(archive, size, file.get()) && beginWriting(file.get());
    // release() keeps the File from closing a second time. The result counts, because buffered
    // bytes may fail to be written only now.
    const bool isWritten = file && std::fclose(file.release()) == 0;
    // The close stands first in the condition so that it also runs after a failed copy; otherwise
    // the entry would stay open in the archive.
    return unzCloseCurrentFile(archive) == UNZ_OK && isCopied && isWritten;
}

/// Where an entry goes below the destination: its own name, or the member that it ends with. Empty for one that nobody
/// wants.
std::string findPlace(const std::string& name, const std::vector<std::string>& members)
{
    if (members.empty())
        return name;
    if (name.ends_with('/'))
        return "";
    // The first member that fits wins: "lib/arm/a.so" with the member "a.so" is stored as "a.so".
    // Of several entries with the same ending, the last one overwrites the others.
    const auto member = std::find_if(members.begin(), members.end(),
                                     [&name](const std::string& ending) { return name.ends_with(ending); });
    return member == members.end() ? "" : *member;
}

bool extractEntry(unzFile archive, const std::string& destination, const std::vector<std::string>& members)
{
    Entry entry;
    if (!readEntry(archive, entry))
        return false;
    const std::string place = findPlace(entry.name, members);
    // A skipped entry counts as success, so a member that matches nothing in the archive isn't
    // reported.
    if (place.empty())
        return true;
    // A negative depth stops the whole archive, not just this entry.
    if (depthBelow(place) < 0)
        return false;
    const std::string path = destination + "/" + place;
    // In zip archives a name with a slash at its end stands for a folder and has no content to
    // write.
    return place.ends_with('/') ? makeFolder(path) : extractFile(archive, entry.size, path);
}

bool extractAll(const char* zipPath, const std::string& destination, const std::vector<std::string>& members)
{
    const Archive archive(unzOpen64(zipPath));
    unz_global_info64 info;
    if (!archive || unzGetGlobalInfo64(archive.get(), &info) != UNZ_OK)
        return false;
    for (uint64_t i = 0; i < info.number_entry; ++i)
    {
        // A newly opened archive already stands at its first entry, so the step forward begins
        // with the second.
        if (i && unzGoToNextFile(archive.get()) != UNZ_OK)
            return false;
        if (!extractEntry(archive.get(), destination, members))
            return false;
    }
    return true;
}
}

bool CZipUnziper::extractZipFile(const char* zipPath, const char* destination, bool deleteAfter)
{
    return extractZipFile(zipPath, destination, {}, deleteAfter);
}

bool CZipUnziper::extractZipFile(const std::string& zipPath, const char* destination, bool deleteAfter)
{
    return extractZipFile(zipPath.c_str(), destination, {}, deleteAfter);
}

bool CZipUnziper::extractZipFile(const char* zipPath, const char* destination, const std::vector<std::string>& members,
                                 bool deleteAfter)
{
    if (!zipPath || !destination || !*destination)
        return false;
    if (!extractAll(zipPath, destination, members))
    {
        getLibraryGlobal()->getDefaultLogger()->writeFormatLog(LogError, LogCategory::File, "Can't unpack %s to %s",
                                                               zipPath, destination);
        return false;
    }
    // The archive was closed when extractAll returned, and every wanted entry has been written.
    // Whether the deletion works doesn't change the result.
    if (deleteAfter)
        getLibraryGlobal()->getFileManager()->removeItemAtPath(zipPath);
    return true;
}
}
