package com.zentik.meadowrun.host;

import java.util.ArrayDeque;
import java.util.Arrays;
import java.util.HashMap;
import java.util.Map;
import java.util.StringJoiner;
import java.util.function.Supplier;

/**
 * What the game asked of its Java side, and what it hears back.
 *
 * Every method that native code calls notes itself here first, as "NQMUtils.openURL(https://…)". A test reads the
 * notes, and sets the answer of a method under its name, "NQMUtils.openURL". Any thread.
 */
public final class Calls {
    private static final int KEPT_NOTES = 10_000;

    private static final ArrayDeque<String> notes = new ArrayDeque<>();
    private static final Map<String, Object> answers = new HashMap<>();
    private static final ArrayDeque<Runnable> later = new ArrayDeque<>();

    private Calls() {}

    /** Notes the calling method. */
    public static void note(Object... arguments) {
        answered(name(), null, arguments);
    }

    /** Notes the calling method, and gives the answer that was set for it, else the usual one. */
    public static <T> T note(Supplier<T> usual, Object... arguments) {
        return answered(name(), usual, arguments);
    }

    /** Calls back on the drawing thread, before the next frame. */
    public static void later(Runnable call) {
        synchronized (Calls.class) {
            later.add(call);
        }
    }

    /** Calls back before the next frame, but from another thread, as stores do. */
    public static void fromOutside(Runnable call) {
        later(() -> {
            final Thread store = new Thread(call, "store");
            store.start();
            try {
                store.join();
            } catch (InterruptedException e) {
                Thread.currentThread().interrupt();
            }
        });
    }

    /** Runs what waits for the drawing thread. What these calls add waits for the next time. */
    public static void runWaiting() {
        final Runnable[] waiting;
        synchronized (Calls.class) {
            if (later.isEmpty()) return;
            waiting = later.toArray(new Runnable[0]);
            later.clear();
        }
        for (Runnable call : waiting) call.run();
    }

    /** The notes since the last time, oldest first. */
    public static synchronized String[] take() {
        final String[] taken = notes.toArray(new String[0]);
        notes.clear();
        return taken;
    }

    /** Forgets all notes, answers and waiting calls. */
    public static synchronized void reset() {
        notes.clear();
        answers.clear();
        later.clear();
    }

    public static void answer(String method, String value) {
        set(method, value);
    }

    public static void answer(String method, int value) {
        set(method, value);
    }

    public static void answer(String method, long value) {
        set(method, value);
    }

    public static void answer(String method, float value) {
        set(method, value);
    }

    public static void answer(String method, boolean value) {
        set(method, value);
    }

    public static void answer(String method, String[] value) {
        set(method, value);
    }

    /** From now on the method throws. */
    public static void fail(String method) {
        set(method, new IllegalStateException(method + " is to fail"));
    }

    private static synchronized void set(String method, Object value) {
        answers.put(method, value);
    }

    private static String name() {
        final StackTraceElement caller = new Throwable().getStackTrace()[2];
        final String type = caller.getClassName();
        return type.substring(type.lastIndexOf('.') + 1) + "." + caller.getMethodName();
    }

    @SuppressWarnings("unchecked")
    private static <T> T answered(String method, Supplier<T> usual, Object[] arguments) {
        final StringJoiner note = new StringJoiner(", ", method + "(", ")");
        for (Object argument : arguments) note.add(describe(argument));
        final Object answer;
        synchronized (Calls.class) {
            notes.add(note.toString());
            if (notes.size() > KEPT_NOTES) notes.remove();
            answer = answers.get(method);
        }
        if (answer instanceof IllegalStateException) throw (IllegalStateException) answer;
        if (usual == null) return null;
        return answer != null ? (T) answer : usual.get();
    }

    private static String describe(Object argument) {
        return argument instanceof int[] ? Arrays.toString((int[]) argument) : String.valueOf(argument);
    }
}
