#pragma once

/// What a feature forgets when another player logs in on the same phone. A server leaves out what somebody hasn't got,
/// and then the last player's would stay. One statement at the top level of a source says it:
///
///     const OnPlayerChange forgetTokens([] { GlobalData::instance()->clearTokenData(); });
class [[maybe_unused]] OnPlayerChange
{
public:
    explicit OnPlayerChange(void (*forget)());

    /// Right before the new player's data is read.
    static void forgetLastPlayer();
};
