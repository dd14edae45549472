/** The time at which tests start, unless they set another one: a Thursday, before all cut-off times. */
module.exports = '2026-03-12T10:00';
