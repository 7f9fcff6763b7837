/*
 * Measures what a log line costs depending on how far it gets: stopped by the category mask, below
 * the level of the only writer, or passed to a writer that drops the text. The argument from 0 to
 * 2 picks the case.
 */
#include "Library/Debugging/LogWriter.h"
#include "Library/Debugging/Logging.h"

#include <benchmark/benchmark.h>

using namespace Zentik;

namespace
{
class Silent : public LogWriter
{
    void internalWriteLog(const char* text) override { benchmark::DoNotOptimize(text); }
};

/// A line of a masked category, one that no writer wants, and one that is written.
void logLine(benchmark::State& state)
{
    Logger logger;
    logger.init(16384);
    // All bits are set but that of Map, which stops the first case.
    logger.setAllowCategory(0, ~(1u << LogCategory::Map));
    auto* const writer = new Silent;
    writer->setLogLevel(LogInfo);
    logger.addConsumer(writer);
    const struct
    {
        LogSeverity severity;
        int category;
        const char* name;
    } cases[] = {{LogInfo, LogCategory::Map, "masked"},
                 {LogDebug, LogCategory::Perf, "unwanted"},
                 {LogInfo, LogCategory::Perf, "written"}};
    const auto& line = cases[state.range(0)];
    state.SetLabel(line.name);
    for (auto _ : state)
        logger.writeFormatLog(line.severity, line.category, "object %d at %s", 17, "3:4");
}
BENCHMARK(logLine)->DenseRange(0, 2);
}
