/*
 * Checks that a package whose storing was interrupted ends up complete at the next start. A child
 * process stores a new version over the old one and is killed partway, then finishAll completes
 * the job in the parent. Every file holds its version as content, so a folder with more than one
 * distinct content was caught in the middle.
 */
#include "Framework/Resourcing/ArrivedPackage.h"

#include "Engine/Files/Files.h"
#include "Tests/Support/Archive.h"
#include "Tests/Support/Services.h"

#include <gtest/gtest.h>

#include <csignal>
#include <set>
#include <sys/wait.h>

using Zentik::ArrivedPackage;

// In each round another process is killed while it puts one version in the place of the other.
TEST(ArrivedPackage, TheNextStartFinishesWhatAKilledGameWasStoring)
{
    const Services services;
    const std::string folder = engine::Files::getWritablePath() + "packages/";
    const ArrivedPackage package{folder + "waiting/1", folder + "game/mill", {}};
    constexpr size_t neighbours = 100;
    const auto makeVersion = [](const std::string& version)
    {
        ArchiveEntries entries{{"mill/wheel", version}};
        for (size_t i = 0; i < neighbours; ++i)
            entries.emplace_back("shared/" + std::to_string(i), version);
        return makeArchive(entries);
    };
    const auto findVersions = [&]
    {
        std::set<std::string> found;
        for (const auto& [name, version] : readFolder(folder + "game"))
            found.insert(version);
        return found;
    };
    const auto countWaiting = [&]
    {
        std::error_code error;
        const std::filesystem::directory_iterator files(package.getContent() + "/shared", error);
        return static_cast<size_t>(std::distance(begin(files), end(files)));
    };

    writeFile(package.archive, makeVersion("0"));
    ASSERT_TRUE(package.unpack() && package.store());
    int mixed = 0;
    // On a busy machine the other process may be through before this one looks: then there are more rounds.
    for (size_t round = 0; round < 3 || (!mixed && round < 100); ++round)
    {
        const std::string version = std::to_string(round + 1);
        // With 100 neighbours the rounds aim at 67, 34 and 1 files still waiting, so the kill
        // comes early, halfway and late.
        const size_t left = neighbours - neighbours / 3 * (round % 3 + 1);
        writeFile(package.archive, makeVersion(version));
        ASSERT_TRUE(package.unpack());
        const pid_t process = fork();
        // The child leaves with _exit so that it runs none of the exit handlers it inherited from
        // the test program.
        if (process == 0)
            _exit(!package.store());
        bool hasEnded = false;
        while (!hasEnded && countWaiting() > left)
            hasEnded = waitpid(process, nullptr, WNOHANG) != 0;
        // A child that has ended was already collected by the loop, and its number may belong to
        // another process by now.
        if (!hasEnded && kill(process, SIGKILL) == 0)
            waitpid(process, nullptr, 0);

        // This has to be counted before finishAll, which removes the mixture.
        mixed += findVersions().size() > 1;
        ArrivedPackage::finishAll(folder + "waiting");
        EXPECT_EQ(findVersions(), std::set{version});
        EXPECT_FALSE(std::filesystem::exists(folder + "waiting"));
    }
    EXPECT_GT(mixed, 0) << "nobody was killed on the way";
}
