#pragma once

#include <filesystem>
#include <functional>
#include <map>
#include <string>

/// What the game fetches from the server while it loads, and the version tables that tell it of every file.
class Packages
{
public:
    /// The files lie in SERVER/static; pieces of them are put together in `workshop`.
    Packages(std::filesystem::path server, std::filesystem::path workshop);

    /// An empty folder of that name, to be filled and packed.
    std::filesystem::path makeFolder(const std::string& name) const;
    /// Packs a folder with all that is in it, so that it comes out again under its own name.
    void addFolder(const std::string& name, const std::filesystem::path& folder);
    /// The files of a folder alone, which the game puts into one that it makes.
    void addFilesOf(const std::string& name, const std::filesystem::path& folder);
    /// Packs one file that is known by its content.
    void addArchive(const std::string& name, const std::string& member, const std::string& bytes);
    /// One file that is fetched as it is.
    void addFile(const std::string& name, const std::string& bytes);
    /// Names what is packaged with the game or never needed, so that nobody asks the server for it.
    void addPackaged(const std::string& name);

    /// The app brings these packages along, as the servers have them: a first start need not fetch them.
    void ship(const std::filesystem::path& app, const std::function<bool(const std::string&)>& isWanted) const;

    /// Writes the tables. The answer is what the server tells of them: key -> "path#size#digest".
    std::map<std::string, std::string> writeTables(const std::filesystem::path& app);

private:
    using Members = std::map<std::string, std::string>; ///< name -> bytes

    static Members read(const std::filesystem::path& folder, const std::filesystem::path& root);
    std::string zip(const Members& members) const;
    /// Stores the file under a name of its own for each content, and answers its version: "_tag#size#digest".
    std::string store(const std::string& name, const std::string& bytes) const;
    void add(const std::string& name, const std::string& version);

    std::filesystem::path m_server;
    std::filesystem::path m_workshop;
    std::map<std::string, std::string> m_versions;
};
