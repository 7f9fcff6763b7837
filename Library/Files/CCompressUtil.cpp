/*
 * Wraps zlib's single-call functions; anything but Z_OK counts as failure, including an output
 * buffer that is too small.
 */
#include "Library/Files/CCompressUtil.h"

#include <zlib.h>

namespace Zentik
{
bool CCompressUtil::Compress(void* out, unsigned long& outLength, const void* in, unsigned long inLength)
{
    return compress2(static_cast<Bytef*>(out), &outLength, static_cast<const Bytef*>(in), inLength,
                     Z_DEFAULT_COMPRESSION) == Z_OK;
}

bool CCompressUtil::UnCompress(void* out, unsigned long& outLength, const void* in, unsigned long inLength)
{
    // The zlib format doesn't store the unpacked size, so the caller has to know it beforehand.
    return uncompress(static_cast<Bytef*>(out), &outLength, static_cast<const Bytef*>(in), inLength) == Z_OK;
}
}
