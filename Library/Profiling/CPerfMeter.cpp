/*
 * Fills one snapshot at each end through the shared profiler; the getters subtract the two.
 */
#include "Library/Profiling/CPerfMeter.h"

#include "Library/Global/CLibraryGlobal.h"
#include "Library/Profiling/CProfiler.h"

namespace Zentik
{
void CPerfMeter::start()
{
    getLibraryGlobal()->getProfiler()->sample(&m_start);
}

void CPerfMeter::stop()
{
    getLibraryGlobal()->getProfiler()->sample(&m_stop);
}
}
