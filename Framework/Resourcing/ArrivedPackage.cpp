#include "Framework/Resourcing/ArrivedPackage.h"

#include "Engine/Files/Files.h"
#include "Library/Files/CZipUnziper.h"
#include "Library/Files/MoveItems.h"
#include "Library/Files/Path.h"

#include <cstdio>
#include <filesystem>

namespace fs = std::filesystem;

namespace Zentik
{
namespace
{
/// Ends each text of a note, as it can't be part of a path.
constexpr char separator = '\0';

std::vector<std::string> readTexts(const std::string& path)
{
    std::vector<std::string> texts;
    std::string bytes;
    engine::Files::read(path, bytes);
    size_t begin = 0;
    for (size_t end; (end = bytes.find(separator, begin)) != bytes.npos; begin = end + 1)
        texts.push_back(bytes.substr(begin, end - begin));
    return texts;
}
}

bool ArrivedPackage::unpack() const
{
    std::error_code error;
    fs::remove_all(getContent(), error);
    fs::create_directory(getContent(), error);
    return CZipUnziper::extractZipFile(archive.c_str(), getContent().c_str(), members, false);
}

bool ArrivedPackage::store() const
{
    std::string note = place + separator + (keepsArchive ? "kept" : "") + separator;
    for (const std::string& member : members)
        note += member + separator;
    return engine::Files::replace(getNote(), note) && fillFolder();
}

/// The place itself comes last, for it tells whether the resource is there.
bool ArrivedPackage::fillFolder() const
{
    const std::string folder = parentFolder(place);
    if (keepsArchive)
        return mergeItem(getContent(), folder) && replaceItem(archive, place);

    const std::string own = getOwn();
    const bool isComing = std::rename((getContent() + place.substr(folder.size())).c_str(), own.c_str()) == 0;
    if (!mergeItem(getContent(), folder))
        return false;
    if (isComing)
        return replaceItem(own, place);
    std::error_code error;
    fs::remove_all(place, error);
    return !error;
}

void ArrivedPackage::clear() const
{
    // The note goes first: without the rest it would mean nothing.
    std::error_code error;
    for (const std::string& path : {getNote(), archive, getContent(), getOwn()})
        fs::remove_all(path, error);
}

void ArrivedPackage::finishAll(const std::string& folder)
{
    std::error_code error;
    std::vector<std::string> archives;
    for (const fs::directory_entry& entry : fs::directory_iterator(folder, error))
        if (entry.path().extension() == ".note")
            archives.push_back(fs::path(entry.path()).replace_extension());
    for (const std::string& archive : archives)
    {
        ArrivedPackage package{archive, {}, {}};
        const std::vector<std::string> texts = readTexts(package.getNote());
        if (texts.size() < 2 || !fs::is_regular_file(archive, error))
            continue;
        package.place = texts[0];
        package.keepsArchive = !texts[1].empty();
        package.members.assign(texts.begin() + 2, texts.end());
        // Unpacked anew, since some of it has left already. What was to go to the place itself may be the old copy now.
        fs::remove_all(package.getOwn(), error);
        if (package.unpack())
            package.fillFolder();
    }
    fs::remove_all(folder, error);
}
}
