#pragma once

#include <jni.h>

/// Attaches the current thread to Java for as long as it lives, unless it was attached already. Include this in
/// sources only.
class JNIEnvPtr
{
public:
    JNIEnvPtr();
    ~JNIEnvPtr();
    JNIEnvPtr(const JNIEnvPtr&) = delete;
    JNIEnvPtr& operator=(const JNIEnvPtr&) = delete;

    /// Null without a virtual machine.
    JNIEnv* operator->() const { return m_environment; }
    explicit operator bool() const { return m_environment; }

private:
    JNIEnv* m_environment = nullptr;
    bool m_attached = false;
};
