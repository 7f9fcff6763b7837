/*
 * Helpers for tests that need zip archives and files on disk, and that compare whole folders.
 * Contents travel as plain strings of bytes, opened in binary mode so that nothing is converted.
 * An archive in memory is made by way of a temporary file, which is written, read back and
 * removed.
 */
#pragma once

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>
#include <string>
#include <utility>
#include <vector>
#include <zip.h>

/// Names and contents of a zip archive. Names are taken as they are, wrong ones too.
using ArchiveEntries = std::vector<std::pair<std::string, std::string>>;

// Returns void because ASSERT_NE and ASSERT_EQ need it. They leave only this function: the caller
// goes on after a failure.
inline void writeArchive(const std::string& path, const ArchiveEntries& entries)
{
    std::filesystem::create_directories(std::filesystem::path(path).parent_path());
    const zipFile zip = zipOpen64(path.c_str(), APPEND_STATUS_CREATE);
    ASSERT_NE(zip, nullptr);
    for (const auto& [name, content] : entries)
    {
        // Deflates at level 1, the fastest, and without the zip64 extension for the entry.
        zipOpenNewFileInZip64(zip, name.c_str(), nullptr, nullptr, 0, nullptr, 0, nullptr, Z_DEFLATED, 1, 0);
        zipWriteInFileInZip(zip, content.data(), static_cast<unsigned>(content.size()));
        zipCloseFileInZip(zip);
    }
    ASSERT_EQ(zipClose(zip, nullptr), ZIP_OK);
}

// A missing file reads as an empty string, just like an empty one.
inline std::string readFile(const std::string& path)
{
    std::ostringstream bytes;
    bytes << std::ifstream(path, std::ios::binary).rdbuf();
    return bytes.str();
}

inline std::string makeArchive(const ArchiveEntries& entries)
{
    const std::string path = std::filesystem::temp_directory_path() / "archive";
    writeArchive(path, entries);
    const std::string bytes = readFile(path);
    std::filesystem::remove(path);
    return bytes;
}

// Replaces what the file held. The temporary stream closes at the end of its statement, so the
// bytes can be read right after the call.
inline void writeFile(const std::string& path, const std::string& bytes)
{
    std::filesystem::create_directories(std::filesystem::path(path).parent_path());
    std::ofstream(path, std::ios::binary) << bytes;
}

/// Every file in a folder, by its path from there. Empty folders end with "/".
inline std::map<std::string, std::string> readFolder(const std::string& folder)
{
    std::map<std::string, std::string> files;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    {
        // A folder that holds something shows only through its contents: a/b.txt beside an empty c
        // gives the keys "a/b.txt" and "c/".
        const std::string name = entry.path().lexically_relative(folder);
        if (!entry.is_directory())
            files[name] = readFile(entry.path());
        else if (std::filesystem::is_empty(entry.path()))
            files[name + "/"] = "";
    }
    return files;
}
