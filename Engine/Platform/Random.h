#pragma once

namespace engine
{
/// The one source of chance, seeded once. Any thread.
struct Random
{
    /// 0 to 2^31 - 1.
    static int next();
    static float between(float low, float high);
};
}
