#include "Engine/Base/Object.h"
#include "Engine/Files/Files.h"
#include "Engine/Platform/Clock.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>
#include <iostream>

namespace
{
/// Each test begins with a clock that stands still, however busy the machine is. What it has autoreleased goes with it,
/// as at the end of a frame.
class CleanStart : public testing::EmptyTestEventListener
{
    void OnTestStart(const testing::TestInfo&) override
    {
        engine::Clock::set(0);
        engine::Clock::set(engine::Clock::now());
    }
    void OnTestEnd(const testing::TestInfo&) override { engine::AutoreleasePool::drain(); }
};
}

/// Each process gets a folder of its own for the game's files and its temporary ones, so that tests can run side by
/// side.
int main(int argc, char** argv)
{
    setenv("SDL_AUDIODRIVER", "dummy", 1);
    testing::InitGoogleTest(&argc, argv);
    testing::UnitTest::GetInstance()->listeners().Append(new CleanStart);

    std::string folder = std::filesystem::temp_directory_path() / "meadowrun-test-XXXXXX";
    if (!mkdtemp(folder.data()))
    {
        std::cerr << "no folder for the tests: " << folder << '\n';
        return 1;
    }
    for (const char* const variable : {"TMPDIR", "TEST_TMPDIR"})
        setenv(variable, folder.c_str(), 1);
    engine::Files::setRoots(CONTENT_FOLDER, folder);
    const int result = RUN_ALL_TESTS();
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
    return result;
}
