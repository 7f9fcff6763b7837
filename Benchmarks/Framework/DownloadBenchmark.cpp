/*
 * Measures how long the resource manager takes to fetch and unpack packages from a local server,
 * with curl fetching the same files for comparison. preparePackages writes the archives and gives
 * their digests, Server offers them from a forked process, and Device sets up the framework here
 * and downloads them as a batch. The order matters: the files come first, then the fork, and only
 * then the Device with its threads, since a forked child keeps just the thread that called fork.
 * At the end the Device stops before its server is killed.
 */
#include "Engine/Scene/Director.h"
#include "Framework/Configuration/CConfigurationManager.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Host/GameServer.h"
#include "Library/Net/HTTP/QMHttpClient.h"
#include "Library/Threading/QMThreadPool.h"
#include "Library/Util/Md5.h"

#include <benchmark/benchmark.h>

#include <csignal>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>
#include <zip.h>

using namespace Zentik;

namespace
{
// Erased as a whole by preparePackages. The slash at the end is needed, as names are appended
// directly.
constexpr const char* folder = "/tmp/meadowrun-downloads/";
constexpr int smallPackages = 200;

/// An archive of noise. Gives its digest.
std::string writePackage(const std::string& path, size_t size)
{
    std::string block(1 << 20, '\0');
    const zipFile zip = zipOpen64(path.c_str(), APPEND_STATUS_CREATE);
    // Stored without compression, so the archive is about as large as its content. The last
    // argument asks for the 64-bit format, which sizes from 4 GB on need.
    zipOpenNewFileInZip64(zip, "content", nullptr, nullptr, 0, nullptr, 0, nullptr, 0, 0, size >= UINT32_MAX);
    // Seeded with the size, so packages of the same size have the same content in every run.
    uint64_t noise = size;
    for (size_t rest = size; rest; rest -= std::min(rest, block.size()))
    {
        for (size_t i = 0; i + sizeof(noise) <= std::min(rest, block.size()); i += sizeof(noise))
        {
            noise = noise * 6364136223846793005u + 1442695040888963407u;
            std::memcpy(block.data() + i, &noise, sizeof(noise));
        }
        zipWriteInFileInZip(zip, block.data(), static_cast<unsigned>(std::min(rest, block.size())));
    }
    zipCloseFileInZip(zip);
    zipClose(zip, nullptr);

    Md5 digest;
    std::ifstream file(path, std::ios::binary);
    // The last piece is usually shorter than the block, and read then reports failure although it
    // has delivered bytes. Asking gcount as well keeps that piece in the digest; the next round
    // gets 0 bytes and ends the loop.
    while (file.read(block.data(), static_cast<std::streamsize>(block.size())) || file.gcount())
        digest.add({block.data(), static_cast<size_t>(file.gcount())});
    return digest.finish();
}

/// The server, in a process of its own.
class Server
{
public:
    Server()
    {
        int ends[2];
        if (pipe(ends) != 0)
            std::abort();
        m_process = fork();
        // The child reports its address through the pipe once the server is built, then sleeps
        // with the server alive on its stack until the destructor kills it. The parent waits in
        // read, so the address is known when the constructor ends.
        if (m_process == 0)
        {
            const GameServer server({std::string(folder) + "server"});
            const std::string& url = server.getUrl();
            if (write(ends[1], url.data(), url.size()) < 0)
                std::abort();
            pause();
        }
        // Filled with zeros and read one byte short, so the text is always terminated; an address
        // may have up to 63 characters.
        char text[64] = "";
        if (read(ends[0], text, sizeof(text) - 1) <= 0)
            std::abort();
        close(ends[0]);
        close(ends[1]);
        url = text;
    }
    ~Server()
    {
        kill(m_process, SIGKILL);
        // Collects the ended child, which would otherwise remain as a zombie.
        waitpid(m_process, nullptr, 0);
    }

    std::string url;

private:
    pid_t m_process;
};

struct Device : CEngine, IResourceDownloadCollectionDelegate
{
    explicit Device(const std::string& url)
    {
        install();
        init();
        // Both caches lie in the folder that preparePackages erases, so a Device made after it
        // starts with empty ones.
        getConfigurationManager()->setCacheRootPath((std::string(folder) + "Config").c_str());
        getResourceManager()->setCacheRootPath((std::string(folder) + "Resources").c_str());
        getResourceManager()->addResourceServer(url.c_str());
        QMThreadPool::Start();
        QMHttpClient::instance()->init();
    }
    ~Device() override
    {
        QMThreadPool::Stop();
        CEngine::cleanup();
    }
    void onOneResourceDownloadCompleted(bool, CRemoteResource*, CResourceWebRequest*) override {}
    void onAllResourceDownloadCompleted(CResourceDownloadCollection*) override { isComplete = true; }

    /// False when something failed.
    bool download(const std::map<std::string, std::string>& digests)
    {
        CResourceDownloadCollection batch(this);
        for (const auto& [name, digest] : digests)
        {
            // The entry for "0.zip" begins with "_1", the suffix that the file on the server,
            // 0_1.zip, has as well. Both must change together.
            getResourceManager()->fillTable(name.c_str(), ("_1#1#" + digest).c_str(), nullptr);
            CRemoteResource* const resource =
                getResourceManager()->getRemoteResource(name.c_str(), name.c_str(), ResourceTypeZip, false);
            resource->setLocalAsFullPath(true);
            // The same packages are asked for in each iteration, so what the last one left must
            // not count as the current version.
            resource->setLocalVersion(nullptr);
            batch.addResource(resource, false);
        }
        // Reset before the start, as the last batch left it true and completion may be reported at
        // any time from then on.
        isComplete = false;
        batch.startDownload();
        while (!isComplete)
        {
            // The flag is a plain bool, so completion must be reported on this thread, and the
            // wait has to keep the Director running. The short sleep leaves the processor to the
            // workers.
            engine::Director::instance()->updateScene(0.001f);
            std::this_thread::sleep_for(std::chrono::microseconds(100));
        }
        return !batch.getFailedOnRequire();
    }

    bool isComplete = false;
};

std::map<std::string, std::string> preparePackages(int count, size_t size)
{
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(std::string(folder) + "server");
    std::map<std::string, std::string> digests;
    for (int i = 0; i < count; ++i)
    {
        const std::string name = std::to_string(i);
        digests[name + ".zip"] = writePackage(folder + ("server/" + name + "_1.zip"), size);
    }
    return digests;
}

/// From the request to the unpacked package.
void downloadSmallPackages(benchmark::State& state)
{
    const auto digests = preparePackages(smallPackages, 20'000);
    const Server server;
    Device device(server.url);
    for (auto _ : state)
        if (!device.download(digests))
            state.SkipWithError("a download failed");
}
BENCHMARK(downloadSmallPackages)->UseRealTime()->Unit(benchmark::kMillisecond);

/// The same files from the same server, only fetched.
void curlSmallPackages(benchmark::State& state)
{
    preparePackages(smallPackages, 20'000);
    const Server server;
    // curl itself expands [0-199] into 200 addresses; the quotes keep the shell from touching the
    // brackets. With --fail, an HTTP error gives an exit code other than 0.
    const std::string command = "curl --silent --fail --parallel --output-dir " + std::string(folder) +
                                " --remote-name-all '" + server.url + "[0-" + std::to_string(smallPackages - 1) +
                                "]_1.zip'";
    for (auto _ : state)
        if (std::system(command.c_str()) != 0)
            state.SkipWithError("curl failed");
}
BENCHMARK(curlSmallPackages)->UseRealTime()->Unit(benchmark::kMillisecond);

/// In MB, since the last reset.
double peakMemory()
{
    std::ifstream status("/proc/self/status");
    // The kernel gives the highest resident memory in kB: "VmHWM: 51200 kB" becomes 50. The label
    // has six characters, hence the 6 below.
    for (std::string line; std::getline(status, line);)
        if (line.starts_with("VmHWM:"))
            return std::stod(line.substr(6)) / 1024;
    return 0;
}

void downloadLargePackage(benchmark::State& state)
{
    const auto digests = preparePackages(1, static_cast<size_t>(state.range(0)) << 20);
    const Server server;
    Device device(server.url);
    // Writing 5 here makes Linux reset the peak to the present use, so that preparing the package
    // doesn't hide what the download takes.
    std::ofstream("/proc/self/clear_refs") << 5;
    const double before = peakMemory();
    for (auto _ : state)
        if (!device.download(digests))
            state.SkipWithError("the download failed");
    state.counters["memoryMB"] = peakMemory() - before;
    std::filesystem::remove_all(folder);
}
BENCHMARK(downloadLargePackage)
    ->ArgName("MB")
    ->Arg(5)
    ->Arg(500)
    ->Iterations(1)
    ->UseRealTime()
    ->Unit(benchmark::kMillisecond);
}
