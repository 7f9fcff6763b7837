#pragma once

#include <string>

struct ssl_ctx_st;

/// Certifies servers on this machine, for tests. Only those who read its file trust it; its key is never kept.
class TestAuthority
{
public:
    /// Writes its certificate into the file. Throws std::runtime_error when that fails.
    explicit TestAuthority(const std::string& file);
    ~TestAuthority();
    TestAuthority(const TestAuthority&) = delete;
    TestAuthority& operator=(const TestAuthority&) = delete;

    /// For servers at "localhost" and 127.0.0.1.
    ssl_ctx_st* getServerContext() const { return m_context; }

private:
    ssl_ctx_st* m_context;
};
