#pragma once

struct JNIEnv_;

/// Gives the Java class Desktop its native methods: clipboard, browser, dialogs and the end of the program, all through
/// SDL. False when Java's side doesn't fit.
bool registerDesktop(JNIEnv_* environment);
