/*
 * Turns bytes into zip files, stores each under a name that carries part of its digest, and keeps
 * one version text per package. The add functions all end in add(), which fills m_versions; ship()
 * and writeTables() only read that map, so they belong after the last package. A version with a
 * "#" stands for a file in the server's folder, one without for a package that has no file there.
 */
#include "Tools/ContentBuilder/Packages.h"

#include "Tools/ContentBuilder/FileTools.h"
#include "Tools/ContentBuilder/Json.h"

#include <zip.h>

namespace fs = std::filesystem;

namespace
{
/// "a/b.zip" with "_9" becomes "a/b_9.zip".
std::string withTag(std::string name, const std::string& tag)
{
    // The tag goes before the last dot. A name needs one: otherwise rfind() gives npos and
    // insert() throws std::out_of_range.
    return name.insert(name.rfind('.'), tag);
}
}

Packages::Packages(fs::path server, fs::path workshop) : m_server(std::move(server)), m_workshop(std::move(workshop))
{
    fs::create_directories(m_workshop);
}

fs::path Packages::makeFolder(const std::string& name) const
{
    const fs::path folder = m_workshop / name;
    // create_directories() answers false when the folder exists, which is how a second request for
    // a name shows. The workshop must therefore hold no such folder from before.
    if (!fs::create_directories(folder))
        throw ContentProblem("two packages want the folder " + name);
    return folder;
}

void Packages::addFolder(const std::string& name, const fs::path& folder)
{
    // Measured from the parent, x/a.png is packed as "x/a.png"; addFilesOf() measures from x
    // itself and packs "a.png".
    add(name, store(name, zip(read(folder, folder.parent_path()))));
}

void Packages::addFilesOf(const std::string& name, const fs::path& folder)
{
    add(name, store(name, zip(read(folder, folder))));
}

/// Their names are relative to `root`.
Packages::Members Packages::read(const fs::path& folder, const fs::path& root)
{
    // The map sorts by name, so the order in which the disk lists the files doesn't change the zip
    // or its digest.
    Members members;
    for (const auto& entry : fs::recursive_directory_iterator(folder))
        if (entry.is_regular_file())
            members[entry.path().lexically_relative(root)] = readFile(entry.path());
    return members;
}

void Packages::addArchive(const std::string& name, const std::string& member, const std::string& bytes)
{
    add(name, store(name, zip({{member, bytes}})));
}

void Packages::addFile(const std::string& name, const std::string& bytes)
{
    add(name, store(name, bytes));
}

void Packages::addPackaged(const std::string& name)
{
    // Without a "#", ship() passes over the package and writeTables() names it in the plist.
    add(name, "_0");
}

void Packages::add(const std::string& name, const std::string& version)
{
    if (!m_versions.emplace(name, version).second)
        throw ContentProblem("two sources make the package " + name);
}

std::string Packages::zip(const Members& members) const
{
    // Each call overwrites this one file, so its bytes are read back before the next package is
    // packed.
    const fs::path file = m_workshop / "package.zip";
    const zipFile zip = zipOpen64(file.c_str(), APPEND_STATUS_CREATE);
    bool isWritten = zip;
    for (const auto& [name, bytes] : members)
    {
        const int method = name.ends_with(".png") || name.ends_with(".pkmz") ? 0 : Z_DEFLATED;
        // No file info is passed, so no time of the build gets in: the same members give the same
        // bytes, and so the same tag. After a first failure the && chain skips all further
        // writing.
        isWritten = isWritten &&
                    zipOpenNewFileInZip64(zip, name.c_str(), nullptr, nullptr, 0, nullptr, 0, nullptr, method,
                                          Z_BEST_SPEED, 0) == ZIP_OK &&
                    zipWriteInFileInZip(zip, bytes.data(), static_cast<unsigned>(bytes.size())) == ZIP_OK &&
                    zipCloseFileInZip(zip) == ZIP_OK;
    }
    if (!isWritten || zipClose(zip, nullptr) != ZIP_OK)
        throw ContentProblem(file.string() + ": can't be written");
    return readFile(file);
}

std::string Packages::store(const std::string& name, const std::string& bytes) const
{
    const std::string digest = digestOf(bytes);
    const std::string tag = "_" + digest.substr(0, 8);
    // A digest that begins with 1a2b3c4d stores "a/b.zip" as "a/b_1a2b3c4d.zip", so new content
    // never replaces the file of an older version unless the eight characters agree.
    writeFile(m_server / "static" / withTag(name, tag), bytes);
    return tag + "#" + std::to_string(bytes.size()) + "#" + digest;
}

void Packages::ship(const fs::path& app, const std::function<bool(const std::string&)>& isWanted) const
{
    Json list = Json::object();
    for (const auto& [name, version] : m_versions)
    {
        const size_t tagEnd = version.find('#');
        if (tagEnd == version.npos || !isWanted(name))
            continue;
        const std::string tag = version.substr(0, tagEnd);
        const std::string file = withTag(name, tag);
        writeFile(app / "config/preload_packages" / file, readFile(m_server / "static" / file));
        // The list tells the tag alone, "_1a2b3c4d", without size and digest.
        list.set(name, tag);
    }
    writeFile(app / "config/preload_list.json", list.write());
}

std::map<std::string, std::string> Packages::writeTables(const fs::path& app)
{
    // The game reads three tables and joins them; one holds everything here.
    Json versions = Json::object();
    std::string packaged;
    for (const auto& [name, version] : m_versions)
    {
        versions.set(name, version);
        if (version.find('#') == version.npos)
            packaged += "<key>" + name + "</key><string>" + withTag(name, version) + "</string>\n";
    }
    writeFile(app / "resourceVersion.plist", "<plist version=\"1.0\"><dict>\n" + packaged + "</dict></plist>\n");

    std::map<std::string, std::string> tables;
    for (const char* const table : {"resource_git", "resource_version", "resource_conf"})
    {
        const std::string name = "rv/" + std::string(table) + ".zip";
        const Json content = table == std::string("resource_git") ? versions : Json::object();
        // This calls store() and not add(): the tables must not turn up in m_versions, which they
        // describe.
        const std::string version = store(name, zip({{"resource.json", content.write()}}));
        const size_t tagEnd = version.find('#');
        tables[table] = withTag(name, version.substr(0, tagEnd)) + version.substr(tagEnd);
    }
    return tables;
}
