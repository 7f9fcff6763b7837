/*
 * Compiles layout source into a temporary file for tests that load layouts by path. The kind
 * chooses both the compiler and the ending of the name.
 */
#pragma once

#include "Tools/LayoutCompiler/LayoutSource.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <string>

/// A compiled layout in a file of its own, gone with this object.
class LayoutFile
{
public:
    enum Kind
    {
        Binary,
        PropertyList
    };

    explicit LayoutFile(const std::string& source, Kind kind = Binary)
        : m_path(std::filesystem::temp_directory_path() /
                 ("layout" + std::to_string(++count) + (kind == Binary ? ".ccbi" : ".ccb")))
    {
        std::string compiled, problem;
        // A source that doesn't compile fails the test with the compiler's message, but the test
        // goes on and the file is written all the same.
        EXPECT_TRUE((kind == Binary ? compileLayout : compilePanel)(source, compiled, problem)) << problem;
        std::ofstream(m_path, std::ios::binary) << compiled;
    }
    ~LayoutFile() { std::filesystem::remove(m_path); }
    LayoutFile(const LayoutFile&) = delete;
    LayoutFile& operator=(const LayoutFile&) = delete;

    std::string path() const { return m_path; }

private:
    // Keeps names apart within one process only.
    static inline int count = 0;
    std::filesystem::path m_path;
};
