/*
 * Fills a chat between two players with a given number of messages, saves it, and then times how
 * long a page of 20 takes to read. The folder is emptied and set as the cache root before the
 * session is asked for its chat, so that messages saved by an earlier run don't join the count.
 */
#include "Engine/Base/Array.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Game/Players/Chat/Chat.h"
#include "Game/Players/Chat/ChatSession.h"
#include "Library/Debugging/Logging.h"
#include "Tests/Support/GameServices.h"

#include <benchmark/benchmark.h>

#include <filesystem>

namespace
{
constexpr int64_t player = 7;
constexpr int64_t other = 8;

/// The newest page of a chat comes as quickly whatever its length.
void readNewestPage(benchmark::State& state)
{
    const GameServices services;
    const std::string folder = std::filesystem::temp_directory_path() / "meadowrun-chat-benchmark";
    std::filesystem::remove_all(folder);
    services->getDefaultLogger()->setCacheRootPath(folder.c_str());
    Chat& chat = *ChatSession::getSession(player)->getChat(Zentik::ChatType_P2P, other);
    for (int i = 0; i < state.range(0); ++i)
    {
        const auto message = engine::Ref<Zentik::MessageEntry>::adopt(new Zentik::MessageEntry);
        message->setMessageId(i);
        message->setTimestamp(i);
        message->setMessage("Message " + std::to_string(i));
        chat.addMessage(message, false);
    }
    chat.save();
    for (auto _ : state)
    {
        // Frees at the end of each round what the round left to be released, so memory doesn't
        // grow with the number of rounds.
        const engine::AutoreleasePool pool;
        engine::Array* const page = engine::Array::create();
        chat.getHistoryMessages(0, page, 20, 0);
        // Both sizes, 100 and 100,000, hold more than 20 messages, so a shorter page means that
        // the time is of no use.
        if (page->count() != 20)
            state.SkipWithError("the page isn't full");
    }
    ChatSession::removeAllSessions();
}
BENCHMARK(readNewestPage)->Arg(100)->Arg(100'000)->Unit(benchmark::kMicrosecond);
}
