package com.zentik.meadowrun.host;

import java.io.IOException;
import java.io.InputStream;
import java.io.UncheckedIOException;
import java.net.HttpURLConnection;
import java.net.URI;
import java.nio.charset.StandardCharsets;
import java.nio.file.Files;
import java.nio.file.Path;

/**
 * The machine below the game. The program that starts the virtual machine says with system properties where the
 * game's files lie, and whether there is a window; tests say nothing, and then nothing outside of them changes.
 */
public final class Desktop {
    /** The packaged files. */
    public static final Path CONTENT = Path.of(System.getProperty("meadowrun.content", "Content")).toAbsolutePath();
    /** Where the game keeps its own; null in tests. */
    public static final Path FOLDER = folder();
    /** The address of the game's servers on this machine; null in tests without one. */
    public static final String SERVER = System.getProperty("meadowrun.proxy");
    /** Without a window nobody can answer, and no other program is opened. */
    public static final boolean HAS_WINDOW = Boolean.getBoolean("meadowrun.window");

    /** Whether every run must be the same. */
    private static final boolean IS_TEST = FOLDER == null || Boolean.getBoolean("meadowrun.test");

    private static final int PATIENCE = 3000; // milliseconds

    private static String clipboard = "";

    private Desktop() {}

    /** Ties the native methods to the game's library, or to the program itself when it is built into that. */
    public static void loadLibrary() {
        System.loadLibrary("meadowrun");
    }

    public static String getClipboard() {
        return HAS_WINDOW ? clipboardText() : clipboard;
    }

    public static void setClipboard(String text) {
        clipboard = text;
        if (HAS_WINDOW) setClipboardText(text);
    }

    /** A text that is made up on the first start and stays; the same in all tests. */
    public static String identity(String name, String inTests, int letters) {
        if (IS_TEST) return inTests;
        final Path file = FOLDER.resolve("device-" + name);
        try {
            if (Files.exists(file)) return Files.readString(file);
            final String fresh = java.util.UUID.randomUUID().toString().replace("-", "").substring(0, letters);
            Files.createDirectories(FOLDER);
            Files.writeString(file, fresh);
            return fresh;
        } catch (IOException e) {
            throw new UncheckedIOException(e);
        }
    }

    /** Whether something was marked, now or before an earlier end of the game. Without a folder nothing lasts. */
    public static boolean isMarked(String name) {
        return FOLDER != null && Files.exists(FOLDER.resolve("device-" + name));
    }

    public static void mark(String name, boolean on) {
        if (FOLDER == null) return;
        final Path file = FOLDER.resolve("device-" + name);
        try {
            Files.createDirectories(FOLDER);
            if (on) Files.writeString(file, "");
            else Files.deleteIfExists(file);
        } catch (IOException e) {
            throw new UncheckedIOException(e);
        }
    }

    /** What a server answers to a form; null when it doesn't. */
    public static String askServer(String path, String form) {
        try {
            final HttpURLConnection question = (HttpURLConnection) URI.create(SERVER + path).toURL().openConnection();
            question.setConnectTimeout(PATIENCE);
            question.setReadTimeout(PATIENCE);
            question.setDoOutput(true);
            question.getOutputStream().write(form.getBytes(StandardCharsets.UTF_8));
            try (InputStream answer = question.getInputStream()) {
                return new String(answer.readAllBytes(), StandardCharsets.UTF_8);
            }
        } catch (IOException e) {
            return null;
        }
    }

    // The program that started the machine has these.

    /** Shows the page in the player's browser. */
    public static native boolean openPage(String url);

    /** Waits for the pressed button's number; -1 when the box was closed without one. Empty texts are no buttons. */
    public static native int ask(String title, String message, String[] buttons);

    /** The program ends after this frame. */
    public static native void quit();

    private static native String clipboardText();

    private static native void setClipboardText(String text);

    private static Path folder() {
        final String folder = System.getProperty("meadowrun.folder");
        return folder == null ? null : Path.of(folder);
    }
}
